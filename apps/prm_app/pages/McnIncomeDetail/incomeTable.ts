import type {TableColumn} from '@norrvik-tesk/vantel';
import {type Endpoint, IncomeDimension, type IncomeQuery, type IncomeRow} from '../../api';
import type {DetailTableDefinition} from '../../components/detail/DetailTable';
import {LEAST_NAME_WIDTH} from '../../components/tables/columns';

const {sales, customer, institution, creator} = IncomeDimension;

const MOST_ROWS = 100;
const NAME_WIDTH = 130;

/** Slightly narrower if all figures then fit on the screen. */
function nameWidth(room: number, figures: readonly {width?: number | string}[]): number {
  const rest = figures.reduce((left, {width}) => left - Number(width), room);
  return rest < LEAST_NAME_WIDTH ? NAME_WIDTH : Math.min(rest, NAME_WIDTH);
}

export type IncomeSource<Query extends IncomeQuery, Data, Row> = {
  api: Endpoint<Query, Data>;
  rowsOf: (data: Data) => readonly Row[] | null | undefined;
  columns: readonly TableColumn<Row>[];
};

/** The table of incomes. Salespeople and customers open their institutions, and institutions their creators. */
export const incomeTable = <Query extends IncomeQuery, Data, Row extends IncomeRow>({
  api,
  rowsOf,
  columns,
}: IncomeSource<Query, Data, Row>): DetailTableDefinition<Query, Data, Row> => ({
  request: api,
  rows: data => rowsOf(data)?.slice(0, MOST_ROWS),
  nameOf: ({name}) => name,
  nameTitle: ({channelSalesId, customerDetail, mcnPgcName}) => {
    if (mcnPgcName !== undefined) return '达人名称';
    return channelSalesId !== undefined || customerDetail !== undefined ? '机构名称' : '名称';
  },
  wholeNameTitle: '名称',
  nameWidth: ({width}) => nameWidth(width, columns),
  columns: () => columns,
  drill: ({dimension}, {id, name}) => {
    const ways: Readonly<Record<number, Partial<IncomeQuery>>> = {
      [sales]: {dimension: institution, channelSalesId: id},
      [customer]: {dimension: institution, customerDetail: name},
      [institution]: {dimension: creator, mcnPgcName: name},
    };
    return ways[dimension] as Partial<Query> | undefined;
  },
  drillsOn: true,
});
