import {onUserReset} from '@library/core/userReset';
import {settings} from '../settings';

export type MenuInfo = {readonly menuCode: string; readonly title: string; readonly [more: string]: unknown};

/** The menus of the library. Which of them a user sees, his rights tell. */
export const MENU_CONFIG = {
  pkt: {menuCode: 'menu.discover1.pkt', title: 'Pellumo课堂'},
  yxbd: {menuCode: 'menu.discover1.yxbd', title: '营销宝典'},
  xqz: {menuCode: 'menu.discover1.xqz', title: settings.headlinesTitle},
} satisfies Record<string, MenuInfo>;

const menus = new Map<unknown, MenuInfo>(Object.values(MENU_CONFIG).map(menu => [menu.menuCode, menu]));

/** Nothing for a code that isn't one of the library's. */
export const findMenu = (menuCode: unknown) => menus.get(menuCode);

let menuInfo: MenuInfo = MENU_CONFIG.pkt;

/** The menu in which the user is at the moment: analytics names it with every page. */
export const menuInfoHolder = {
  init: (menu: MenuInfo) => void (menuInfo = menu),
  update: (fields: Partial<MenuInfo> = {}) => void (menuInfo = {...menuInfo, ...fields}),
  get: () => menuInfo,
};

onUserReset(() => menuInfoHolder.init(MENU_CONFIG.pkt));
