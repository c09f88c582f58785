import {usePagedRows} from '@library/shared/data';
import {RefreshList} from 'vantel';
import type {CaseQuery} from '../api';
import type {CasePage} from '../store/cases';
import type {CaseSearch} from './filters/query';
import type {AdCase} from './model';
import {CaseItem, type CaseItemProps} from './rows/CaseItem';

export type CaseListProps = Omit<CaseItemProps, 'one'> & {
  /** Another one begins the list anew. */
  search: CaseSearch;
  load: (query: CaseQuery) => Promise<CasePage>;
  limit?: number;
};

const idOf = ({id}: AdCase) => String(id);

/** Cases that a search finds, page by page. */
export function CaseList({search, load, limit = 20, ...item}: CaseListProps) {
  const {paging} = usePagedRows<AdCase>({
    request: ({page}) => load({...search, page, limit}),
    trigger: [search],
    limit,
  });
  return (
    <RefreshList
      paging={paging}
      keyExtractor={idOf}
      extraData={item}
      renderItem={one => <CaseItem one={one} {...item} />}
    />
  );
}
