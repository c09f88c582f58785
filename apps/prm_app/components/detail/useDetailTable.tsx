import {useSettledName, useSortedSearch, useTableRequest} from '../tables/useTableRequest';
import {NameSearch} from '../widgets/NameSearch';
import {useTableWidth} from './DetailPanel';
import {DetailTable, type DetailTableDefinition} from './DetailTable';

/** A page's table, and a field to search it for names. The back end searches once the user has stopped typing. */
export function useDetailTable<Question extends object, Answer, Row extends object>(
  definition: DetailTableDefinition<Question, Answer, Row>,
  question: Question,
  canSearch = false,
) {
  const width = useTableWidth();
  const sortedSearch = useSortedSearch();
  const {searchName: text = '', search, sort} = sortedSearch;
  const name = {searchName: '', ...useSettledName(sortedSearch)};
  // Not in `question`, which the drawers of rows use, too: these aren't searched.
  const request = useTableRequest(
    definition.request,
    {...question, ...(canSearch && name)},
    {...sortedSearch, fields: sort},
  );
  return {
    request,
    search: canSearch && <NameSearch placeholder="请输入名称" value={text} onChange={search} />,
    table: (
      <DetailTable
        definition={definition}
        question={question}
        request={request}
        sorting={sortedSearch.sorting}
        width={width}
        word={canSearch ? text : ''}
      />
    ),
  };
}
