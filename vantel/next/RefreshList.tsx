import {usePaging} from '../core/usePaging';
import {makeRefreshList, type RefreshListProps as PlainProps} from '../RefreshList/RefreshList';
import {kit} from './kit';
import {Placeholder} from './Placeholder';

export type RefreshListProps<Row> = PlainProps<Row> & {
  onFetchSuccess?: () => void;
  onFetchFail?: (error: unknown) => void;
  /** Called when a refresh by pulling down begins. */
  onRefresh?: () => void;
};

const PlainList = makeRefreshList(
  {...kit, Placeholder},
  {
    separator: 'color_bg_white',
    startsAtEnd: true,
    emptyLooks: theme => ({
      imageStyle: {marginBottom: theme.padding_sm},
      titleStyle: {color: theme.color_text_placeholder, fontSize: 14, lineHeight: 22, fontWeight: '400'},
    }),
  },
);

export function RefreshList<Row>({
  onFetch,
  paging: given,
  onFetchSuccess,
  onFetchFail,
  onRefresh,
  pagination = {},
  isInitialFetch = true,
  ...props
}: RefreshListProps<Row>) {
  const {initialPage = 1, initialLimit, page: nextPage, limit = initialLimit} = pagination;
  const own = usePaging<Row>(
    {
      // A page that counts the pages itself gives the number of the next one.
      onFetch:
        onFetch &&
        (({page, limit: rows}, before) =>
          onFetch({page: page === initialPage ? page : (nextPage ?? page), limit: rows}, before)),
      pagination: {initialPage, initialLimit: limit},
      onLoaded: onFetchSuccess,
      onFailed: onFetchFail,
      onRefresh,
    },
    {isInitialFetch: isInitialFetch && !given},
  );
  return <PlainList<Row> {...props} paging={given ?? own} />;
}
