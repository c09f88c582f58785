import {InHost} from '@library/core/navigation/host.sample';
import {createForm, firstFault} from '@library/shared/forms';
import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ReactNode} from 'react';
import {beforeEach, expect, it, vi} from 'vitest';
import {customers} from '../../api/backends';
import {PUBLIC_DEPARTMENT_ID} from '../../report/choices';
import type {ReportValues} from '../../report/values';
import {store} from '../../store';
import {userActions} from '../../store/user';
import {AppNameField} from './AppNameField';
import {BrandsField} from './BrandsField';
import {CompanyNameSearch} from './CompanyNameSearch';
import {CustomerTypeFields} from './CustomerTypeFields';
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

it('drops an industry that the present business lines no longer offer, and is held back by no list', async () => {
  const form = createForm<ReportValues>({product_ids: [1, 2], industry: [1, 11]});
  const fault = () => act(async () => (await firstFault(form))?.message);
  show(
    <>
      <AppNameField form={form} />
      <IndustrySection form={form} />
    </>,
  );
  const [apps, industries] = questions;
  expect(industries?.body).toEqual({report_page_type: 1, sale_id: 1000011, product_ids: [1, 2]});
  expect(await fault()).toBeUndefined();
  await industries?.answer([cars, beauty]);
  await apps?.answer({show_app_name: true, items: [{key: 3, value: 'Veltrane'}]});
  expect(await fault()).toBe('请完善必填选项');

  act(() => form.set({product_ids: [1], app_name_id: 3}));
  await lastQuestion().fail();
  expect(await fault()).toBeUndefined();
  fireEvent.click(screen.getByText('加载失败，点击重试'));
  await lastQuestion().answer([beauty]);
  expect(form.get('industry')).toBeUndefined();
  expect(await fault()).toBe('行业为必选项');
});

it("keeps a customer's app when the list of apps can't be loaded", async () => {
  const form = createForm<ReportValues>({app_name_id: 3});
  show(<AppNameField form={form} />);
  await lastQuestion().fail();
  screen.getByText('已选择');
  expect(form.get('app_name_id')).toBe(3);
});

const types = [{value: 1, label: '直客', children: [12, 13].map(value => ({value, label: `类型${value}`}))}];
const lines = [101, 102].map(key => ({key, value: `业务线${key}`}));

it.each([
  {
    who: 'a new customer',
    known: {},
    opens: [
      [1, 12],
      [101, 102],
    ],
  },
  {
    who: 'a customer of old',
    known: {customer_type: [1, 13], product_ids: [102, 900]},
    opens: [[1, 13], [102]],
  },
  {
    who: 'one whose choices are gone',
    known: {customer_type: [1, 13], product_ids: [900]},
    opens: [[1, 13], []],
  },
])('opens $who with his own type and business lines', async ({known, opens}) => {
  const form = createForm<ReportValues>(known);
  const props = {form, saleId: 1, isNameLocked: 'product_ids' in known, collectFuncOperate: () => {}};
  const onCustomerTypeChange = vi.fn();
  show(<CustomerTypeFields {...props} onCustomerTypeChange={onCustomerTypeChange} />);
  await lastQuestion().answer({items: types});
  await lastQuestion().answer({items: lines});
  const asked = {customer_info: {}, customer_type: opens[0], mode: 1, report_page_type: 1, sale_id: 1};
  expect(questions.map(({body}) => body)).toEqual([{report_page_type: 1, sale_ids: [1]}, asked]);
  expect([form.get('customer_type'), form.get('product_ids')]).toEqual(opens);

  const [own, other] = opens[0]?.[1] === 13 ? ['类型13', '类型12'] : ['类型12', '类型13'];
  for (const type of [own, other]) {
    expect(form.get('product_ids')).toEqual(opens[1]);
    fireEvent.click(screen.getAllByText(own)[0]!);
    fireEvent.click(screen.getAllByText(type).at(-1)!);
  }
  await lastQuestion().answer({items: lines});
  expect(form.get('product_ids')).toEqual([101, 102]);
  expect(onCustomerTypeChange.mock.calls).toEqual([[own], [other]]);
});

it('chooses no other type for a customer whose own is gone', async () => {
  const form = createForm<ReportValues>({customer_type: [1, 99]});
  const props = {form, saleId: 1, isNameLocked: true, collectFuncOperate: () => {}};
  show(<CustomerTypeFields {...props} onCustomerTypeChange={() => {}} />);
  await lastQuestion().answer({items: types});
  expect(form.get('customer_type')).toEqual([]);
});

it('says in the sheet, too, that its options could not be loaded', async () => {
  show(
    <CustomerTypeFields
      form={createForm<ReportValues>({})}
      saleId={1}
      isNameLocked={false}
      collectFuncOperate={() => {}}
      onCustomerTypeChange={() => {}}
    />,
  );
  await lastQuestion().fail();
  fireEvent.click(screen.getByText('客户类型'));
  expect(screen.queryByText('暂无数据')).toBeNull();
  fireEvent.click(screen.getByText('重试'));
  await lastQuestion().answer({items: types});
  screen.getByText('类型13');
});

it('asks the register for the name in the field, also before the pause that searches for it', async () => {
  vi.useFakeTimers();
  show(<CompanyNameSearch value={undefined} onChange={() => {}} collectFuncOperate={() => {}} />);
  fireEvent.click(screen.getByText('客户名称'));
  const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), {target: {value}});
  type('晨曦');
  await act(() => vi.advanceTimersByTimeAsync(800));
  type('晨曦护肤');
  fireEvent.click(screen.getByText('输入完整公司名称查看『天眼查』结果'));
  await act(() => vi.advanceTimersByTimeAsync(800));
  expect(questions.map(({path, body}) => [path, body])).toEqual([
    ['/customer/operation/orvane_suggest/', {customer_name: '晨曦'}],
    ['/customer/operation/orvane_check/', {customer_name: '晨曦护肤'}],
  ]);
});

it('is ready for typing at each opening of the search for a company', () => {
  show(<CompanyNameSearch value={undefined} onChange={() => {}} collectFuncOperate={() => {}} />);
  for (const _opening of [1, 2]) {
    fireEvent.click(screen.getByText('客户名称'));
    expect(document.activeElement).toBe(screen.getByRole('textbox'));
    act(() => screen.getByRole('textbox').blur());
    fireEvent.click(screen.getByText('关闭'));
  }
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
  fireEvent.click(screen.getByText('集团子公司'));
  expect(screen.queryByText('暂无可选项')).toBeNull();
  await lastQuestion().fail();
  fireEvent.click(screen.getByText('加载失败，点击重试'));
  await lastQuestion().answer({groupCustomerTypeName: '独立客户'});
  expect(type()).toBe('集团子公司');

  rerender(page('晨曦护肤'));
  expect(type()).toBeUndefined();
  const allGroupCustomerTypes = [{name: '独立客户', desc: '不属于集团'}, {name: '集团总部'}];
  await lastQuestion().answer({groupCustomerTypeName: '独立客户', allGroupCustomerTypes});
  expect(type()).toBe('独立客户');
  fireEvent.click(screen.getByLabelText('说明'));
  await screen.findByText('- 独立客户: 不属于集团');
  fireEvent.click(screen.getByText('我知道了'));
  fireEvent.click(screen.getByText('独立客户'));
  fireEvent.click(await screen.findByText('集团总部'));
  expect(type()).toBe('集团总部');
});

it('needs brands and the place in the group only from the public sales department', async () => {
  const form = createForm<ReportValues>({});
  const fields = (
    <>
      <BrandsField form={form} customerName="晨曦护肤" />
      <GroupCustomerTypeField form={form} customerName="晨曦护肤" />
    </>
  );
  const fault = () => act(async () => (await firstFault(form))?.message);
  show(fields);
  expect(await fault()).toBeUndefined();
  const auth_employee = {employee_id: 1000012, department_list: [120311, PUBLIC_DEPARTMENT_ID]};
  act(() => void store.dispatch(userActions.receiveUserInfo({auth_employee, opt_employee: auth_employee})));
  expect(await fault()).toBe('品牌信息为必选项');
  act(() => form.set({customer_brands: [{label: '晨曦', value: 7}]}));
  expect(await fault()).toBe('集团客户类型为必选项');
});

it("keeps a customer's brand that nobody suggests for his company, but not for another one", async () => {
  const own = {label: '味来食品', value: 7};
  const form = createForm<ReportValues>({customer_brands: [own]});
  const page = (customerName: string) => (
    <InHost app={store}>
      <BrandsField form={form} customerName={customerName} />
    </InHost>
  );
  const suggest = () => lastQuestion().answer({suggestCustomerBrands: [{id: 8, name: '味来小厨'}]});
  const {rerender} = render(page('味来食品分部02'));
  await suggest();
  expect(form.get('customer_brands')).toEqual([own]);
  fireEvent.click(screen.getByText('品牌信息'));
  fireEvent.click(await screen.findByRole('checkbox', {name: '味来小厨'}));
  fireEvent.click(screen.getByText('确认'));
  expect(form.get('customer_brands')).toEqual([own, {label: '味来小厨', value: 8}]);

  // Taken back and confirmed, it can still be chosen again.
  for (const isChosen of [false, true]) {
    fireEvent.click(screen.getByText('品牌信息'));
    fireEvent.click(await screen.findByRole('checkbox', {name: own.label}));
    fireEvent.click(screen.getByText('确认'));
    expect(form.get('customer_brands')?.some(({value}) => value === own.value)).toBe(isChosen);
  }

  rerender(page('晨曦护肤'));
  expect(form.get('customer_brands')).toBeUndefined();
});
