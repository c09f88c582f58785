import {startHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, screen} from '@testing-library/react';
import {it, vi} from 'vitest';
import * as gateway from '../../api/gateway';
import * as forms from '../../visits/useVisitForm';
import {VisitRecordDetail} from './VisitRecordDetail';

it('stays open for who comes back to a visit whose remark is still being saved', async () => {
  const record = {id: 7, remark: '旧', obj_name: '晨光面馆'};
  vi.spyOn(forms, 'useVisitRecord').mockReturnValue({record: record as never, isLoading: false, reload() {}});
  let answer: (body: object) => void = () => {};
  vi.spyOn(gateway, 'fetch').mockReturnValue(new Promise(resolve => (answer = resolve)) as never);
  const {next, back} = startHost({Home: () => <p>首页</p>, VisitRecordDetail});
  await next('VisitRecordDetail', {id: 7});
  fireEvent.change(screen.getByDisplayValue('旧'), {target: {value: '新'}});
  fireEvent.click(screen.getByText('保存'));
  await back();
  await new Promise(resolve => setTimeout(resolve, 400));
  await next('VisitRecordDetail', {id: 7});
  screen.getByText('拜访详情');
  screen.getByText('上次填写的拜访正在提交');
  await act(async () => {
    answer({});
    await new Promise(resolve => setTimeout(resolve, 400));
  });
  screen.getByText('拜访详情');
});
