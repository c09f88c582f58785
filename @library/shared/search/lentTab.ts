/** The opened result, for analytics. */
export type SearchResultPressInfo = {
  searchText: string;
  name: string;
  /** The place in the list, from 0. */
  index: number;
  id?: string;
  channel?: string;
  title?: string;
  /** How often the user has pressed this card. */
  count?: number;
};

export type SearchResult = {data?: readonly object[]; total?: number};

/** The props of a tab that a micro-app lends to the global search. For each keyword the tab is built anew. */
export type SearchTabProps = {
  type: string;
  keyword: string;
  collectSearchResultPress: (press: SearchResultPressInfo) => void;
  /** Call it after each loaded page, whose number begins with 1. */
  collectSearchResultInfo: (result: SearchResult, page: number) => void;
};

declare global {
  interface LentProps {
    ostrelSearch: SearchTabProps;
  }
}
