import {fetchCaller} from '@library/common/http';
import {userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {Clipboard} from '@platform/clipboard';
import {fireEvent, render, screen} from '@testing-library/react';
import {Linking} from 'react-native';
import {expect, it, vi} from 'vitest';
import {CustomerDetail} from './CustomerDetail';

const company = {
  companyId: 5002,
  companyName: '晨光日化',
  logo: '晨光',
  operName: '陈光',
  phone: '02112345678',
  email: 'office@chenguang.example',
  province: '江苏',
  city: '苏州',
  industry: '美妆',
  secondIndustry: '护肤',
  companyTags: ['上市公司'],
  directCusNum: 12,
  virtualCusNum: 5,
  agentNum: 3,
  otherNum: 2,
  exyInfoVO: {
    regTime: '2011-03-02',
    establishTime: '2010-01-01',
    registeredCapital: 12345,
    businessScope: '日用品',
  },
};
const row = {status: '审批通过', businessCategorys: '品牌', industrys: '美妆', salesId: 1000012};
const sold = {type: ['品牌直客'], customerTags: ['新客'], saleInfo: {name: '陈晨', departmentName: '美妆组'}};
const customers: Record<number, object[]> = {
  1: [
    {...row, id: 60101, typeAndWhiteListAndTags: sold, bindAdvertiser: true},
    {...row, id: 60202, typeAndWhiteListAndTags: sold, crmAuth: 1},
  ],
  4: [{id: 60203, typeAndWhiteListAndTags: {type: ['虚拟客户']}}],
  2: [{id: 60401, typeAndWhiteListAndTags: {type: ['代理']}, agentCategory: '综合代理'}],
};

it('shows what the register knows of a company, its customers, and the ways to reach them', async () => {
  vi.spyOn(fetchCaller, 'get').mockImplementation(
    (async (_path: string, {params}: {params: any}) => customers[params.category] ?? []) as never,
  );
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  const copy = vi.spyOn(Clipboard, 'setString').mockResolvedValue(undefined);
  const call = vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  const press = (text: string) => fireEvent.click(screen.getByText(text));
  userInstance.setAllRoles([{id: 13409, name: 'Zorn-行业销售'}]);
  const {container} = render(
    <InHost params={{customer: company}}>
      <CustomerDetail />
    </InHost>,
  );
  await screen.findByText('60202');
  for (const text of [
    '晨光日化江苏- 苏州法定代表人陈光成立日期2011-03-02注册资本1.23亿元',
    '直客(12)虚客(5)代理商(3)其他(2)',
    '60101新客审批通过品牌直客美妆已绑定广告主业务线：品牌客户归属：陈晨(1000012)美妆组',
    '60202新客审批通过品牌直客美妆未绑定广告主业务线：品牌我的客户查看详情没有更多了60203虚拟客户未绑定广告主没有更多了60401综合代理未绑定广告主没有更多了暂无数据',
  ])
    expect(container.textContent).toContain(text);

  press('所属行业、经营范围');
  expect(document.body.textContent).toContain('上市公司所属行业美妆, 护肤经营范围日用品');
  press('复制邮箱');
  fireEvent.click(screen.getAllByLabelText('复制公司名和客户ID')[1] as HTMLElement);
  expect(copy.mock.calls).toEqual([['office@chenguang.example'], ['晨光日化 60202']]);
  press('拨打电话');
  await screen.findByText('暂不支持拨打该电话，请手动拨打02112345678');
  expect(call).toHaveBeenCalledWith('tel:02112345678');

  press('查看详情');
  press('立刻报备该客户');
  userInstance.setAllRoles([{id: 13427, name: 'Zorn-渠道销售'}]);
  press('立刻报备该客户');
  expect(navigate.mock.calls).toEqual([
    [{appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: 60202}}],
    [{appKey: 'crm', routeName: 'CustomerAdd', params: {customerName: '晨光日化'}}],
  ]);
});
