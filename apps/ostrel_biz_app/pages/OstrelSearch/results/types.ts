import type {SearchTabProps} from '@library/shared/search';

/** The props of the app's own tabs. Another keyword mounts a new tab. */
export type LocalSearchTabProps = Pick<SearchTabProps, 'keyword' | 'collectSearchResultInfo'> & {
  /** The tab's key. */
  name: string;
};
