import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import {store} from '../../store';
import {CompanyNameSearch} from './CompanyNameSearch';

it('takes the name that stands in the field, also right after the last key', async () => {
  vi.spyOn(customers, 'send').mockResolvedValue({data: {}} as never);
  const onChange = vi.fn();
  render(
    <InHost app={store}>
      <CompanyNameSearch value={undefined} onChange={onChange} collectFuncOperate={() => {}} />
    </InHost>,
  );
  fireEvent.click(screen.getByText('请选择客户公司名称'));
  const field = await screen.findByPlaceholderText('请输入客户公司名称');
  fireEvent.change(field, {target: {value: '晨曦小'}});
  fireEvent.click(await screen.findByText('输入完整公司名称查看『天眼查』结果'));
  const takeIt = await screen.findByText('直接填入 (手动补充证件信息)');
  fireEvent.change(field, {target: {value: '晨曦小铺'}});
  fireEvent.click(takeIt);
  expect(onChange.mock.calls).toMatchObject([[{customer_name: '晨曦小铺', isManual: true}]]);
});
