import {InHost} from '@library/core/navigation/host.sample';
import {createForm} from '@library/shared/forms';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import type {ReportValues} from '../../report/values';
import {store} from '../../store';
import {CustomerNameField} from './CustomerNameField';

const like = {
  customer_id: 60001,
  customer_name: '<em>晨</em>光美妆',
  customer_type: '品牌直客',
  sale_name: '王芳',
  department_name: '美妆组',
  tag_list: ['存量客户', '重点客户'],
  product_lines: ['竞价'],
};

it('points at the customers with a similar name, and says when there are too many', async () => {
  const answers: Record<string, object> = {
    晨: {items: [], limit_exceed: true, message: '相似客户过多，请输入完整名称'},
    晨曦: {items: [like]},
  };
  vi.spyOn(customers, 'send').mockImplementation((async (_path: object, fields: {customer_name: string}) => ({
    data: answers[fields.customer_name],
  })) as never);
  const form = createForm<ReportValues>({customer_name_info: {customer_name: '晨', certificate_id: '9131'}});
  render(
    <InHost app={store}>
      <CustomerNameField form={form} isLocked={false} collectFuncOperate={() => {}} />
    </InHost>,
  );
  await screen.findByText('相似客户过多，请输入完整名称');
  expect(screen.queryByText('查看明细')).toBeNull();
  act(() => form.set({customer_name_info: {customer_name: '晨曦', certificate_id: '9132'}}));
  fireEvent.click(await screen.findByText('查看明细'));
  await screen.findByText('晨光美妆');
  expect(document.body.textContent).toContain(
    '晨光美妆客户ID60001客户类型品牌直客销售名称王芳销售团队美妆组客户标签存量客户、重点客户业务线-产品竞价',
  );
});
