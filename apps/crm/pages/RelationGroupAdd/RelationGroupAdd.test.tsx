import {ImagePicker} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import {uploadApi} from '../../api/gateway';
import {removeDraft} from '../../report/draft';
import {groupForms} from '../../report/relationGroup';
import {store} from '../../store';
import {RelationGroupAdd} from './RelationGroupAdd';

const params = {customer_id: 60001, customer_name: '晨光美妆', customer_type_name: '直客', relationGroup: {}};

it('brings back a group that was being written to who was thrown out, as long as its report is', async () => {
  const found = {customer_id: 60002, customer_name: '长青书店', customer_type_name: '直客'};
  vi.spyOn(customers, 'send').mockImplementation(
    async ({path}) => ({data: path.includes('relation_group') ? found : {}}) as never,
  );
  const photo = {path: '/cache/a.jpg', filename: 'a.jpg', mime: 'image/jpeg', size: 1000};
  vi.spyOn(ImagePicker, 'openCamera').mockResolvedValue(photo as never);
  vi.spyOn(uploadApi.uploadFile.backend, 'send').mockRejectedValue(new TypeError('Failed to fetch'));
  const onChosen = vi.fn();
  const open = async () => {
    const host = startHost({Home: () => null, RelationGroupAdd}, store);
    await host.next('RelationGroupAdd', {...params, onChosen});
    await screen.findByText('晨光美妆');
    return host;
  };
  const thrownOut = await open();
  fireEvent.click(screen.getByText('新建一个客户关联组'));
  fireEvent.change(screen.getByPlaceholderText('请输入备注'), {target: {value: '同一老板'}});
  fireEvent.change(screen.getByPlaceholderText('请输入客户编号'), {target: {value: '60002'}});
  fireEvent.click(screen.getByText('添加客户'));
  await screen.findByText('长青书店');
  fireEvent.click(screen.getByText('添加图片'));
  fireEvent.click(await screen.findByText('拍照'));
  await screen.findByText('上传失败');
  await act(async () => appEventBus.resetStore());
  thrownOut.unmount();

  await groupForms.ready();
  const back = await open();
  await screen.findByText('有1张图片未上传，请重新添加');
  screen.getByText('长青书店');
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入备注').value).toBe('同一老板');
  screen.getByPlaceholderText('请输入关联组名称');
  await act(async () => appEventBus.resetStore());
  back.unmount();

  await groupForms.ready();
  removeDraft();
  await open();
  expect(screen.queryByText('长青书店')).toBeNull();
});
