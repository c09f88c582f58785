import {useSettled} from '@library/shared/data';
import {useState} from 'react';
import {useSortedRequest} from '../tables/useSortedRequest';
import {NameSearch} from '../widgets/NameSearch';
import {useTableWidth} from './DetailPanel';
import {DetailTable, type DetailTableDefinition} from './DetailTable';

const TYPING = 300;

/** A page's table, and a field to search it for names. The back end searches once the user has stopped typing. */
export function useFoundTable<Question extends object, Answer, Row extends object>(
  definition: DetailTableDefinition<Question, Answer, Row>,
  question: Question,
  canSearch: boolean,
) {
  const width = useTableWidth();
  const [text, setText] = useState('');
  const searchName = useSettled(text.trim(), TYPING) ?? '';
  // Not in `question`, which the drawers of rows use, too: these aren't searched.
  const request = useSortedRequest(definition.request, {...question, ...(canSearch && {searchName})});
  return {
    request,
    search: canSearch && <NameSearch placeholder="请输入名称" value={text} onChange={setText} />,
    table: (
      <DetailTable
        definition={definition}
        question={question}
        request={request}
        width={width}
        word={canSearch ? text : ''}
      />
    ),
  };
}
