import {InHost} from '@library/core/navigation/host.sample';
import {createForm, firstFault} from '@library/shared/forms';
import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ReactNode} from 'react';
import {beforeEach, expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import type {ReportValues} from '../../report/values';
import {store} from '../../store';
import {userActions} from '../../store/user';
import {AppNameField} from './AppNameField';
import {GroupCustomerTypeField} from './GroupCustomerTypeField';
import {IndustrySection} from './IndustrySection';

type Answer = (data?: unknown) => Promise<void>;
let questions: {path: string; body: unknown; answer: Answer; fail: () => Promise<void>}[];

beforeEach(() => {
  questions = [];
  vi.spyOn(customers, 'send').mockImplementation(
    ({path}, body) =>
      new Promise((resolve, reject) =>
        questions.push({
          path,
          body,
          answer: data => act(async () => resolve({data} as never)),
          fail: () => act(async () => reject(new Error('offline'))),
        }),
      ),
  );
  store.dispatch(
    userActions.receiveUserInfo({
      auth_employee: {employee_id: 1000011},
      opt_employee: {employee_id: 1000011},
    }),
  );
});

const show = (content: ReactNode) => render(<InHost app={store}>{content}</InHost>);
const lastQuestion = () => questions.at(-1)!;

const industry = (key: number, value: string, below: number) => ({
  key,
  value,
  children: [{key: below, value: `${value}二级`}],
});
const [cars, beauty] = [industry(1, '汽车', 11), industry(2, '美妆', 21)];

it('lets a report leave only with an industry that its present business lines allow', async () => {
  const form = createForm<ReportValues>({product_ids: [1, 2], industry: [1, 11]});
  const fault = () => act(async () => (await firstFault(form))?.message);
  show(<IndustrySection form={form} />);
  expect(await fault()).toBe('行业数据请求中，请稍候');
  await lastQuestion().answer([cars, beauty]);
  expect(await fault()).toBeUndefined();

  act(() => form.set({product_ids: [1]}));
  expect(await fault()).toBe('行业数据请求中，请稍候');
  await lastQuestion().fail();
  expect(await fault()).toBe('行业加载失败，请重试');
  fireEvent.click(screen.getByText('加载失败，点击重试'));
  await lastQuestion().answer([beauty]);
  expect(form.get('industry')).toBeUndefined();
  expect(await fault()).toBe('行业为必选项');

  act(() => form.set({industry: [2, 21], product_ids: [2]}));
  await fault();
  await lastQuestion().answer([beauty]);
  expect(screen.queryByText('行业数据请求中，请稍候')).toBeNull();
});

it('holds a report back until it is known whether it must name an app', async () => {
  const form = createForm<ReportValues>({});
  const fault = () => act(async () => (await firstFault(form))?.message);
  show(<AppNameField form={form} />);
  expect(await fault()).toBe('投放端数据请求中，请稍候');
  await lastQuestion().answer({show_app_name: true, items: [{key: 3, value: 'Veltrane'}]});
  expect(await fault()).toBe('请完善必填选项');
});

it("keeps a customer's type within his group, whether or not another can be suggested, but not for another company", async () => {
  const form = createForm<ReportValues>({group_customer_type_name: '集团子公司'});
  const type = () => form.get('group_customer_type_name');
  const page = (customerName: string) => (
    <InHost app={store}>
      <GroupCustomerTypeField form={form} customerName={customerName} />
    </InHost>
  );
  const {rerender} = render(page('晨光美妆'));
  expect(type()).toBe('集团子公司');
  await lastQuestion().fail();
  expect(type()).toBe('集团子公司');
  fireEvent.click(screen.getByText('加载失败，点击重试'));
  await lastQuestion().answer({groupCustomerTypeName: '独立客户'});
  expect(type()).toBe('集团子公司');

  rerender(page('晨曦护肤'));
  expect(type()).toBeUndefined();
  await lastQuestion().answer({groupCustomerTypeName: '独立客户'});
  expect(type()).toBe('独立客户');
});
