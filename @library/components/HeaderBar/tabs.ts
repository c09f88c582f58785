import type {FooterItem, HeaderButton} from '@library/common/session';

export type HeaderAction = HeaderButton & {appKey: string};
export type HeaderTabs = {
  tabs: readonly FooterItem[];
  /** The buttons of the open tab. */
  buttons: readonly HeaderAction[];
  /** The items of the plus button: the first button of each tab. */
  additions: readonly HeaderAction[];
};

const none: HeaderTabs = {tabs: [], buttons: [], additions: []};

/** The sub-tabs of the footer tab to which a page belongs. */
export function findHeaderTabs(
  footer: readonly FooterItem[],
  {appKey, routeName}: {appKey: string; routeName: string},
): HeaderTabs {
  const isHere = (item: FooterItem) => item.appKey === appKey && item.routeName === routeName;
  const tabs = footer.find(
    item => item.children.length > 0 && [item, ...item.children].some(isHere),
  )?.children;
  if (!tabs) return none;

  const actionsOf = (tab: FooterItem) => (tab.optBtn ?? []).map(button => ({...button, appKey: tab.appKey}));
  const open = tabs.find(isHere);
  return {
    tabs,
    buttons: open ? actionsOf(open).filter(({iconType}) => iconType !== 'plus') : [],
    additions: tabs.flatMap(tab => actionsOf(tab).find(({iconType}) => iconType === 'plus') ?? []),
  };
}
