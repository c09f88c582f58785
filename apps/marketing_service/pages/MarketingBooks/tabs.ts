import type {AuthorityNode} from '@library/common/session';

export type LearningTab = {key: string; title: string; menuCode: string; showStatistics: boolean};

/**
 * The tabs for the learning menus below the user's own menu, named by the end of their codes. Of two with the same name
 * the last one counts.
 */
export function tabsOf(menu: AuthorityNode | undefined): readonly LearningTab[] {
  const learning = menu?.children?.find(({code}) => code === 'menu.discover')?.children ?? [];
  const tabs = new Map<string, LearningTab>();
  for (const {code, name = ''} of learning) {
    const key = code.slice(code.lastIndexOf('.') + 1);
    if (key) tabs.set(key, {key, title: name, menuCode: code, showStatistics: key === 'pkt'});
  }
  return [...tabs.values()];
}
