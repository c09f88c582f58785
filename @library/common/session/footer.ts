import {withoutAbsent} from '../http';
import {defaultFooterConfig, subTabs} from './defaults';
import {getCodeSuffix, getMenuSuffix} from './rules';
import type {AuthorityNode, FooterItem} from './types';
import {userInstance} from './user';

type TabTable = Readonly<Record<string, Omit<FooterItem, 'key' | 'children'>>>;

const own = <Value>(table: Readonly<Record<string, Value>>, key: string) =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** The known tabs, with the changes of the A/B configuration. It may rename a tab, change its page, or add one. */
function tabTable(): TabTable {
  const changes = own(userInstance.abTestConfig, 'footerConfig')?.['config'];
  if (typeof changes !== 'object' || changes === null) return defaultFooterConfig;
  const merged = Object.entries(changes).map(([key, tab]) => [
    key,
    {...own(defaultFooterConfig, key), ...withoutAbsent(tab ?? {})},
  ]);
  return {...defaultFooterConfig, ...Object.fromEntries(merged)};
}

function tabKeys(menu: AuthorityNode | undefined): readonly string[] {
  if (userInstance.isAuditorRole) return ['home', 'discover', 'me'];
  const codes = (menu?.children ?? []).map(({code}) => getMenuSuffix(code));
  const fitting = codes.filter(userInstance.filterNewHomePageCode);
  return fitting.length > 0 ? fitting.map(getCodeSuffix) : codes;
}

/** The footer's tabs for a menu. Of several with the same title, only one is shown. */
export function getAppFooterConfig(menu: AuthorityNode | undefined): readonly FooterItem[] {
  const table = tabTable();
  const items = tabKeys(menu).flatMap(key => {
    const tab = own(table, key);
    if (!tab) return [];
    const subMenu = menu?.children?.find(({code}) => code === `menu.${key}`)?.children ?? [];
    const children = subMenu.flatMap(({code}) => {
      const subTab = own(subTabs, getCodeSuffix(code));
      return subTab ? [{...subTab, children: []}] : [];
    });
    const {appKey, routeName} = children[0] ?? tab;
    // 商机 has no page of its own, only sub-tabs.
    return appKey ? [{...tab, key, appKey, routeName, children}] : [];
  });
  return items.filter((item, at) => items.findIndex(({title}) => title === item.title) === at);
}
