import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import type {TableColumn} from '@norrvik-tesk/vantel';
import type {Endpoint} from '../../api';
import {NameText} from '../card/NameText';
import type {useCardRequest} from '../card/useCardRequest';
import {betweenEdges, nameCell} from '../tables/columns';
import {CostTable} from '../tables/CostTable';
import {NameCell} from '../tables/NameCell';
import {tellsWhom} from '../tables/tellsWhom';
import {SHEET_PADDING, TableSheet} from '../tables/TableSheet';
import {type SortedSearchState, useSortedSearch, useTableRequest} from '../tables/useTableRequest';

export type ShownTable<Question> = {
  question: Question;
  /** Whether the table stands in the drawer of a row. */
  isDrilled: boolean;
  /** The width of the whole table. */
  width: number;
};

export type DetailTableDefinition<Question extends object, Answer, Row> = {
  request: Endpoint<Question, Answer>;
  rows: (answer: Answer) => readonly Row[] | null | undefined;
  nameOf: (row: NoInfer<Row>) => string | null | undefined;
  /** The title of the column with names; 名称 by default. */
  nameTitle?: (question: NoInfer<Question>) => string;
  /** The title of the dialog that shows a whole name; `nameTitle` by default. */
  wholeNameTitle?: string;
  nameWidth?: (shown: ShownTable<NoInfer<Question>>) => number;
  /** The columns beside the names. The back end sorts those that are sortable without a sorter. */
  columns: (shown: ShownTable<NoInfer<Question>>) => readonly TableColumn<Row>[];
  /** The fields that ask for the parts of a row; `undefined` for rows without parts. */
  drill?: (question: NoInfer<Question>, row: NoInfer<Row>) => Partial<NoInfer<Question>> | undefined;
  /** Whether rows in a drawer can be opened, too. */
  drillsOn?: boolean;
};

type TableOf<Question extends object, Answer, Row> = {
  definition: DetailTableDefinition<Question, Answer, Row>;
  question: Question;
};

export type DetailTableProps<Question extends object, Answer, Row> = TableOf<Question, Answer, Row> & {
  request: ReturnType<typeof useCardRequest<object, Answer>>;
  sorting: SortedSearchState['sorting'];
  width: number;
  isDrilled?: boolean;
  /** The search text, which is highlighted in the names. */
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
  const order = useSortedSearch({keepsColumn: true});
  const request = useTableRequest(table.definition.request, table.question, order);
  return (
    <DetailTable
      {...table}
      isDrilled
      request={request}
      sorting={order.sorting}
      width={width - 2 * SHEET_PADDING}
    />
  );
}

/** Figures by name. Some rows open a drawer with their parts. */
export function DetailTable<Question extends object, Answer, Row extends object>({
  definition,
  question,
  request: {data, ...state},
  sorting,
  width,
  isDrilled = false,
  word,
}: DetailTableProps<Question, Answer, Row>) {
  const {nameOf, nameTitle, wholeNameTitle, nameWidth, columns, rows, drillsOn = false} = definition;
  const drill = isDrilled && !drillsOn ? undefined : definition.drill;
  // The content stays while the drawer closes.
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
      <CostTable
        {...state}
        sorting={sorting}
        columns={isDrilled ? all : betweenEdges(all)}
        rows={data && rows(data)}
      />
      {drill && (
        <TableSheet
          visible={opened?.isOpen === true}
          title={opened && <NameText isHeading name={opened.name} title={wholeNameTitle ?? title} />}
          onClose={() => setOpened(old => old && {...old, isOpen: false})}
        >
          {opened && <DrilledTable definition={definition} question={opened.question} />}
        </TableSheet>
      )}
    </>
  );
}
