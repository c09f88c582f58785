import {usePagedRows} from '@library/shared/data';
import type {ReactNode} from 'react';
import {RefreshList} from 'vantel';
import type {CaseQuery} from '../api';
import type {CasePage} from '../store/cases';
import type {CaseSearch} from './filters/query';
import type {AdCase} from './model';
import {CaseItem, type CaseItemProps} from './rows/CaseItem';
import {useSeenRows} from './useSeenRows';

export type CaseListProps = Omit<CaseItemProps, 'one' | 'isSeen'> & {
  /** Another search begins the list anew. */
  search: CaseSearch;
  /** `before` is the answer for the page before. */
  load: (query: CaseQuery, before?: CasePage) => Promise<CasePage>;
  limit?: number;
  /** Stops a video when the user scrolls away from it, and removes the hint on a case once it was seen. */
  followsUser?: boolean;
  /** Stands above the cases, with data of the latest answer. */
  renderNotice?: (answer: CasePage) => ReactNode;
  /** Called when the user pulls the list down. */
  onRefresh?: () => void;
};

const idOf = ({id}: AdCase) => String(id);

/** Cases that a search finds, page by page. */
export function CaseList({
  search,
  load,
  limit = 20,
  renderNotice,
  followsUser = false,
  onRefresh,
  ...item
}: CaseListProps) {
  const {paging, answer} = usePagedRows<AdCase, CasePage>({
    async request({page, previous}) {
      const found = await load({...search, page, limit}, previous);
      // An empty page ends the list, whatever its total says.
      return found.data.length > 0 ? found : {...found, total: 0};
    },
    trigger: [search],
    limit,
    onRefresh,
  });
  const {seen, follower} = useSeenRows();
  return (
    <>
      {answer && renderNotice?.(answer)}
      <RefreshList
        paging={paging}
        keyExtractor={idOf}
        extraData={[item, seen]}
        {...(followsUser && follower)}
        renderItem={one => (
          <CaseItem one={one} isSeen={followsUser ? seen.includes(idOf(one)) : undefined} {...item} />
        )}
      />
    </>
  );
}
