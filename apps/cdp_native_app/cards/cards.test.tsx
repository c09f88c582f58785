import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {EntityCard} from './EntityCard';
import {logoText} from './logoText';

const card = (type: 'company' | 'uid' | 'poi', record: object) => {
  const onOpen = vi.fn();
  const {container} = render(
    <EntityCard type={type} record={record} keyword="晨光" index={2} onOpen={onOpen} />,
  );
  return {text: container.textContent, onOpen};
};

it.each([
  ['（北京）某某公司', '（北京'],
  ['晨光', '晨光'],
  ['（——）', '暂无信息'],
  [undefined, '暂无信息'],
])('stands for a missing logo of %s', (name, text) => expect(logoText(name)).toBe(text));

it.each([
  ['company', {}, '暂无信息暂无信息注册资本：暂无信息成立日期：暂无信息商客企K+店UP团代'],
  [
    'company',
    {
      company_name: '晨光日化',
      company_status: '存续',
      city: '上海',
      reg_capital: '300万人民币',
      reg_time: '2013-05-15',
      is_agent_cmp: true,
      is_poi: true,
      is_user: true,
      is_kavplus: true,
      is_crm_customer: true,
      customer_info: {direct_cus_num: 0, virtual_cus_num: 999, agent_num: 1000},
    },
    '晨光日化晨光日化存续上海注册资本：300万人民币成立日期：2013-05-15客K+UP代商企店团虚客：999代理商：999+',
  ],
  [
    'uid',
    {nickname: '晨光', uid_score: 60, cert_classify: '企业认证', user_id: '71', jintra_id: 'chenguang'},
    '晨光晨光潜力指数60分企业认证UID：71Jintra号：chenguang商客企K+店UP团',
  ],
  [
    'poi',
    {poi_name: '晨光餐饮', is_binded: true, address: '文华街1号'},
    '晨光餐饮销售未认领/绑定用户已认领/绑定POI 地址：文华街1号商客企K+店UP团',
  ],
] as const)('writes a card of kind %s', (type, record, text) => expect(card(type, record).text).toBe(text));

it.each([
  ['company', {company_name: '晨光小铺'}, '晨光小铺'],
  ['uid', {nickname: '晨光小铺', user_id: '7', jintra_id: '8'}, '7'],
  ['poi', {poi_name: '晨光小铺', poi_id: '9'}, '9'],
] as const)('opens a card of kind %s by its id, and tells which result it was', (channel, record, id) => {
  const {onOpen} = card(channel, record);
  fireEvent.click(screen.getByText('小铺'));
  expect(onOpen).toHaveBeenCalledWith(id, {
    searchText: '晨光',
    name: id,
    index: 2,
    channel,
    title: '晨光小铺',
    id,
  });
});
