import {onUserReset} from '@library/core/userReset';
import {settings} from '../settings';

export type MenuInfo = {readonly menuCode: string; readonly title: string; readonly [more: string]: unknown};

/** The menus of the library. The user's rights decide which of them he sees. */
export const MENU_CONFIG = {
  pkt: {menuCode: 'menu.discover1.pkt', title: 'Pellumo课堂'},
  yxbd: {menuCode: 'menu.discover1.yxbd', title: '营销宝典'},
  xqz: {menuCode: 'menu.discover1.xqz', title: settings.headlinesTitle},
} satisfies Record<string, MenuInfo>;

const menus = new Map<unknown, MenuInfo>(Object.values(MENU_CONFIG).map(menu => [menu.menuCode, menu]));

/** The menu with this code; `undefined` for one that isn't the library's. */
export const findMenu = (menuCode: unknown) => menus.get(menuCode);

let menuInfo: MenuInfo = MENU_CONFIG.pkt;

/** The menu that the user is in, which events name with every page. */
export const menuInfoHolder = {
  init: (menu: MenuInfo) => void (menuInfo = menu),
  update: (fields: Partial<MenuInfo> = {}) => void (menuInfo = {...menuInfo, ...fields}),
  get: () => menuInfo,
};

onUserReset(() => menuInfoHolder.init(MENU_CONFIG.pkt));
