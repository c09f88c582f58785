import {ImagePicker, type PickedImage} from '@library/common/nativeServices';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {WechatQRcodeUpload} from './WechatQRcodeUpload';

it('hands over the code that is stored: not one that failed, nor one that was removed on its way', async () => {
  let end = {store: (_fileId: string) => {}, fail: () => {}};
  vi.spyOn(toolkit, 'send').mockImplementation(
    () =>
      new Promise<any>((resolve, reject) => {
        const fail = () => reject(new BackendFailure('timeout', '请求超时'));
        end = {store: fileId => resolve({data: {fileId}}), fail};
      }),
  );
  const photo = {path: '/cache/code.png', filename: 'code.png', mime: 'image/png', size: 9};
  let prepare: () => void | Promise<void> = () => {};
  vi.spyOn(ImagePicker, 'openPicker').mockImplementation((async ({onChosen}: {onChosen?: () => void}) => {
    onChosen?.();
    await prepare();
    return photo as PickedImage;
  }) as never);
  const [updateWechatQRcode, updateWeixinPicPath] = [vi.fn(), vi.fn()];
  const host = startHost({Below: () => null, WechatQRcodeUpload});
  const former = {wechatQRcode: 'former', wechatPicPath: '/former.png'};
  const open = () => host.next('WechatQRcodeUpload', {...former, updateWechatQRcode, updateWeixinPicPath});
  await open();
  const press = (label: string) =>
    act(async () => fireEvent.click(screen.queryByLabelText(label) ?? screen.getByText(label)));

  let ready = () => {};
  prepare = () => new Promise(resolve => (ready = resolve));
  await press('更换二维码');
  await press('确定');
  await screen.findByText('图片上传中，请稍候');
  prepare = () => {};
  await act(async () => ready());
  screen.getByText('上传中 0%');
  await press('删除');
  await act(async () => end.store('removed'));
  await press('点击上传二维码');
  await act(async () => end.fail());
  screen.getByText('上传失败，点击重试');
  await press('确定');
  expect(updateWechatQRcode).not.toHaveBeenCalled();

  await press('重新上传');
  await act(async () => end.store('code'));
  await press('确定');
  await open();
  await press('确定');
  expect([updateWechatQRcode, updateWeixinPicPath].map(({mock}) => mock.calls)).toEqual([
    [['code'], ['former']],
    [['/cache/code.png'], ['/former.png']],
  ]);
});
