import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {type TableColumn, View} from 'vantel';
import type {Endpoint} from '../../api/client';
import {IncomeDimension, type IncomeQuery, type IncomeRow} from '../../api/mcn';
import {NameText} from '../../components/card/NameText';
import {NameCell} from '../../components/tables/NameCell';
import {SortedTable} from '../../components/tables/SortedTable';
import {type SortedRequest, useSortedRequest} from '../../components/tables/useSortedRequest';

const {sales, customer, institution, creator} = IncomeDimension;

/** What both kinds of income have of their own. */
export type IncomeSource<Query extends object, Data, Row> = {
  api: Endpoint<Query, Data>;
  rowsOf: (data: Data) => readonly Row[] | null | undefined;
  /** Besides the names. */
  columns: readonly TableColumn<Row>[];
};

/** Of a salesperson or a customer the institutions, of an institution the creators; the others have nothing below. */
function below<Query extends IncomeQuery>(query: Query, {id, name}: IncomeRow): Query | undefined {
  if (query.dimension === sales) return {...query, dimension: institution, channelSalesId: id};
  if (query.dimension === customer) return {...query, dimension: institution, customerDetail: name};
  if (query.dimension === institution) return {...query, dimension: creator, mcnPgcName: name};
  return undefined;
}

const NAME_WIDTH = 130;
const LEAST_NAME_WIDTH = 96;
const MARGINS = 24;

/** A little less where all figures can then be seen at once. */
function nameWidth(room: number, figures: readonly {width?: number | string}[]): number {
  const rest = figures.reduce((left, {width}) => left - Number(width), room);
  return rest < LEAST_NAME_WIDTH ? NAME_WIDTH : Math.min(rest, NAME_WIDTH);
}

type Rows<Query extends object, Data, Row> = {
  source: IncomeSource<Query, Data, Row>;
  /** What is listed, without search and order. */
  query: Query;
};

export type IncomeRowsProps<Query extends object, Data, Row> = Rows<Query, Data, Row> & {
  request: SortedRequest<unknown> & {data: Data | undefined};
  nameTitle?: string;
  word?: string;
  unsorted?: Parameters<typeof SortedTable>[0]['unsorted'];
};

/** A table of incomes. What lies below a row opens in a drawer, which may open another one. */
export function IncomeRows<Query extends IncomeQuery, Data, Row extends IncomeRow>({
  source,
  query,
  request,
  nameTitle = '名称',
  word,
  unsorted,
}: IncomeRowsProps<Query, Data, Row>) {
  // It stays while its drawer goes down.
  const [opened, setOpened] = useState<{name: string; query: Query}>();
  const [isOpen, setOpen] = useState(false);
  const {width} = useWindowDimensions();
  const names: TableColumn<Row> = {
    key: 'name',
    title: nameTitle,
    width: nameWidth(width - MARGINS, source.columns),
    render: (_name, row) => {
      const next = below(query, row);
      const open = (opens: Query) => {
        setOpened({name: row.name, query: opens});
        setOpen(true);
      };
      return <NameCell name={row.name} title="名称" word={word} onOpen={next && (() => open(next))} />;
    },
  };
  return (
    <>
      <SortedTable
        request={request}
        rows={request.data && source.rowsOf(request.data)}
        columns={[names, ...source.columns]}
        unsorted={unsorted}
      />
      <BottomSheet
        visible={isOpen}
        height={600}
        title={opened && <NameText name={opened.name} title="名称" />}
        onClose={() => setOpen(false)}
      >
        <View style={styles.sheet}>{opened && <RowsBelow source={source} query={opened.query} />}</View>
      </BottomSheet>
    </>
  );
}

function RowsBelow<Query extends IncomeQuery, Data, Row extends IncomeRow>({
  source,
  query,
}: Rows<Query, Data, Row>) {
  return (
    <IncomeRows
      source={source}
      query={query}
      request={useSortedRequest(source.api, query)}
      nameTitle={query.dimension === institution ? '机构名称' : '达人名称'}
      // Here the back end expects the column still.
      unsorted={sortBy => ({sortBy, sortType: ''})}
    />
  );
}

const styles = StyleSheet.create({
  sheet: {flex: 1, paddingHorizontal: MARGINS / 2},
});
