/** What a tab tells when the user opens one of its results. */
export type SearchResultPressInfo = {
  searchText: string;
  name: string;
  /** In its list, from 0. */
  index: number;
  id?: string;
  channel?: string;
  title?: string;
  /** How often this card has been pressed. */
  count?: number;
};

export type SearchResult = {data?: readonly object[]; total?: number};

/** What the global search gives to a tab that a micro-app lends. Another keyword gets a new tab. */
export type SearchTabProps = {
  type: string;
  keyword: string;
  collectSearchResultPress: (press: SearchResultPressInfo) => void;
  /** After a loaded page, with its number from 1. */
  collectSearchResultInfo: (result: SearchResult, page: number) => void;
  /** The first page has come, or failed: the tabs out of sight wait for it. */
  onAnswered: () => void;
};

declare global {
  interface LentProps {
    ostrelSearch: SearchTabProps;
  }
}
