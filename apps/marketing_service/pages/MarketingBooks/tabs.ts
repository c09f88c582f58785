import type {AuthorityNode} from '@library/common/session';

export type LearningTab = {key: string; title: string; menuCode: string; showStatistics: boolean};

/** The learning menus below a user's own menu, each named by the end of its code. The last of a name counts. */
export function tabsOf(menu: AuthorityNode | undefined): readonly LearningTab[] {
  const learning = menu?.children?.find(({code}) => code === 'menu.discover')?.children ?? [];
  const tabs = new Map<string, LearningTab>();
  for (const {code, name = ''} of learning) {
    const key = code.slice(code.lastIndexOf('.') + 1);
    if (key) tabs.set(key, {key, title: name, menuCode: code, showStatistics: key === 'pkt'});
  }
  return [...tabs.values()];
}
