/** The list of a menu's materials: a tab of the library, all results of a search, or a page of its own. */
export type MaterialRefreshListProps = {
  /** Of the tab: "pkt". */
  name?: string;
  menuCode?: string;
  /** Only materials about this. */
  keyword?: string;
  /** The user sees the list now. It loads when he does so first. */
  active?: boolean;
  showTopics?: boolean;
  showStatistics?: boolean;
};
