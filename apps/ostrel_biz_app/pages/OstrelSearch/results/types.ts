import type {SearchTabProps} from '@library/shared/search';

/** What the app's own tabs get. Another keyword gets a new tab. */
export type LocalSearchTabProps = Pick<
  SearchTabProps,
  'keyword' | 'collectSearchResultInfo' | 'onAnswered'
> & {
  /** The tab's key. */
  name: string;
};
