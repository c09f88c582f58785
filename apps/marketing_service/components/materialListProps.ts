/**
 * Props of a list of a menu's materials: as a tab of the library, for all results of a search, or on a page of its own.
 */
export type MaterialRefreshListProps = {
  menuCode?: string;
  /** Restricts the list to materials that this text finds. */
  keyword?: string;
  /** Whether the list is in view. It loads when it is first seen. */
  active?: boolean;
  showTopics?: boolean;
  showStatistics?: boolean;
};
