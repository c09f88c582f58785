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
      city: '上海',
      is_poi: true,
      is_crm_customer: true,
      customer_info: {direct_cus_num: 999, virtual_cus_num: 1000, agent_num: 0},
    },
    '晨光日化晨光日化上海注册资本：暂无信息成立日期：暂无信息客P商企K+店U团代直客：999虚客：999+',
  ],
  ['uid', {nickname: '晨光', uid_score: 60}, '晨光晨光潜力指数60分Jintra号：暂无信息商客企K+店UP团'],
  [
    'poi',
    {poi_name: '晨光餐饮', is_binded: true},
    '晨光餐饮销售未认领/绑定用户已认领/绑定POI 地址：暂无信息商客企K+店UP团',
  ],
] as const)('writes a card of kind %s', (type, record, text) => expect(card(type, record).text).toBe(text));

it('opens a user by his number and tells which result it was', () => {
  const {onOpen} = card('uid', {nickname: '晨光小铺', user_id: '7'});
  fireEvent.click(screen.getByText('小铺'));
  expect(onOpen).toHaveBeenCalledWith('7', {
    searchText: '晨光',
    name: '7',
    index: 2,
    channel: 'uid',
    title: '晨光小铺',
    id: '7',
  });
});
