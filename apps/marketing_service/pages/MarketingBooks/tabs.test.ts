import type {AuthorityNode} from '@library/common/session';
import {expect, it} from 'vitest';
import {tabsOf} from './tabs';

const menu = (code: string, name = code, children: AuthorityNode[] = []) =>
  ({code, name, children}) as AuthorityNode;

it("makes a tab of each learning menu that the user may see, in the menu's order", () => {
  const learning = [
    menu('menu.discover1.pkt', '旧课堂'),
    menu('menu.discover1.yxbd', '营销宝典'),
    menu('menu.discover1.', '没有代号'),
    menu('menu.discover2.pkt', 'Pellumo课堂'),
  ];
  const own = menu('menu', '', [menu('menu.home'), menu('menu.discover', '发现', learning)]);
  expect(tabsOf(own)).toEqual([
    {key: 'pkt', title: 'Pellumo课堂', menuCode: 'menu.discover2.pkt', showStatistics: true},
    {key: 'yxbd', title: '营销宝典', menuCode: 'menu.discover1.yxbd', showStatistics: false},
  ]);
  expect([tabsOf(menu('menu')), tabsOf(undefined)]).toEqual([[], []]);
});
