import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import type {TableColumn} from '@norrvik-tesk/vantel';
import type {Endpoint} from '../../api';
import {NameText} from '../card/NameText';
import {betweenEdges, nameCell} from '../tables/columns';
import {NameCell} from '../tables/NameCell';
import {SortedTable} from '../tables/SortedTable';
import {tellsWhom} from '../tables/tellsWhom';
import {SHEET_PADDING, TableSheet} from '../tables/TableSheet';
import {type SortedRequest, useSortedRequest} from '../tables/useSortedRequest';

export type ShownTable<Question> = {
  question: Question;
  /** It stands in the drawer of a row. */
  isDrilled: boolean;
  /** Of the whole table. */
  width: number;
};

export type DetailTableDefinition<Question extends object, Answer, Row> = {
  request: Endpoint<Question, Answer>;
  rows: (answer: Answer) => readonly Row[] | null | undefined;
  nameOf: (row: NoInfer<Row>) => string | null | undefined;
  /** Above the names: 名称, unless told. */
  nameTitle?: (question: NoInfer<Question>) => string;
  /** Above one that is shown whole: what is above the names, unless told. */
  wholeNameTitle?: string;
  nameWidth?: (shown: ShownTable<NoInfer<Question>>) => number;
  /** The figures beside the names. The back end sorts by those that are sortable without a sorter. */
  columns: (shown: ShownTable<NoInfer<Question>>) => readonly TableColumn<Row>[];
  /** What else is asked for to see what a row consists of. Nothing for rows that lead nowhere. */
  drill?: (question: NoInfer<Question>, row: NoInfer<Row>) => Partial<NoInfer<Question>> | undefined;
  /** The rows in a drawer lead on, too. */
  drillsOn?: boolean;
};

type TableOf<Question extends object, Answer, Row> = {
  definition: DetailTableDefinition<Question, Answer, Row>;
  question: Question;
};

export type DetailTableProps<Question extends object, Answer, Row> = TableOf<Question, Answer, Row> & {
  request: SortedRequest<Answer>;
  width: number;
  isDrilled?: boolean;
  /** It stands out in the names. */
  word?: string;
};

const NAME = '名称';
const NAME_WIDTH = 143;
/** Rows in a drawer are a little higher. */
const drilledCell = {...nameCell, paddingVertical: 10};

function DrilledTable<Question extends object, Answer, Row extends object>(
  table: TableOf<Question, Answer, Row>,
) {
  const {width} = useWindowDimensions();
  const request = useSortedRequest(table.definition.request, table.question);
  return <DetailTable {...table} isDrilled request={request} width={width - 2 * SHEET_PADDING} />;
}

/** Figures by name; some rows open what they consist of. */
export function DetailTable<Question extends object, Answer, Row extends object>({
  definition,
  question,
  request,
  width,
  isDrilled = false,
  word,
}: DetailTableProps<Question, Answer, Row>) {
  const {nameOf, nameTitle, wholeNameTitle, nameWidth, columns, rows, drillsOn = false} = definition;
  const drill = isDrilled && !drillsOn ? undefined : definition.drill;
  // The row stays while the drawer goes down.
  const [opened, setOpened] = useState<{name: string; question: Question; isOpen: boolean}>();
  const shown = {question, isDrilled, width};
  const title = nameTitle?.(question) ?? NAME;

  const name: TableColumn<Row> = {
    key: 'name',
    title,
    width: nameWidth?.(shown) ?? NAME_WIDTH,
    style: isDrilled ? drilledCell : nameCell,
    render: (_value, row) => {
      const text = nameOf(row) ?? '';
      const below = drill?.(question, row);
      const isKnown = below !== undefined && tellsWhom(below);
      const open = (opens: Partial<Question>) =>
        setOpened({name: text, question: {...question, ...opens}, isOpen: true});
      const whole = wholeNameTitle ?? (below ? NAME : title);
      return (
        <NameCell name={text} title={whole} word={word} onOpen={isKnown ? () => open(below) : undefined} />
      );
    },
  };
  const all = [name, ...columns(shown)];
  return (
    <>
      <SortedTable
        request={request}
        columns={isDrilled ? all : betweenEdges(all)}
        rows={request.data && rows(request.data)}
        // For what lies below a row the back end expects the column still.
        unsorted={isDrilled ? sortBy => ({sortBy, sortType: ''}) : undefined}
      />
      {drill && (
        <TableSheet
          visible={opened?.isOpen === true}
          title={opened && <NameText isHeading name={opened.name} title={NAME} />}
          onClose={() => setOpened(old => old && {...old, isOpen: false})}
        >
          {opened && <DrilledTable definition={definition} question={opened.question} />}
        </TableSheet>
      )}
    </>
  );
}
