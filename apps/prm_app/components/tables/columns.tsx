import type {ReactNode} from 'react';
import {colors, fonts, type TableColumn, Text, View} from '@norrvik-tesk/vantel';
import {MoneyText} from '../card/MoneyText';
import {RatioText} from '../card/RatioText';

type Figure = number | null | undefined;
type Figures<Row> = {[Key in keyof Row]: Row[Key] extends Figure ? Key : never}[keyof Row] & string;
type Title = readonly [title: string, width: number];

/** The least width of the column with names. */
export const LEAST_NAME_WIDTH = 96;

const cell = {paddingHorizontal: 2, paddingVertical: 8};
const count = {...fonts.h7, color: colors.grey_11};
/** The style of the column with names. */
export const nameCell = {...cell, paddingLeft: 8};

const Right = ({children}: {children: ReactNode}) => <View style={{alignItems: 'flex-end'}}>{children}</View>;

/** Lets the user sort by the column. */
export const sortable = <Row extends object>(column: TableColumn<Row>): TableColumn<Row> => ({
  ...column,
  sortabled: true,
});

/** Keeps the texts off the edges, for a table that fills its background. */
export const betweenEdges = <Row,>(columns: readonly TableColumn<Row>[]): readonly TableColumn<Row>[] =>
  columns.map((column, at) => ({
    ...column,
    style: [column.style, at === 0 && {paddingLeft: 12}, at === columns.length - 1 && {paddingRight: 10}],
  }));

/** Makes right-aligned columns of figures for rows of one type. */
export function figureColumns<Row extends object>() {
  const figure = ([title, width]: Title, key: Figures<Row>): TableColumn<Row> => ({
    key,
    title,
    width,
    align: 'right',
    style: cell,
  });
  const read = (row: Row, key: Figures<Row>) => row[key] as Figure;
  return {
    name: ([title, width]: Title, key: keyof Row & string): TableColumn<Row> => ({
      key,
      title,
      width,
      style: nameCell,
    }),
    plain: (title: Title, key: Figures<Row>): TableColumn<Row> => ({
      ...figure(title, key),
      render: (value: Figure) => value ?? '-',
    }),
    money: (title: Title, key: Figures<Row>): TableColumn<Row> => ({
      ...figure(title, key),
      render: (value: Figure) => (
        <Right>
          <MoneyText value={value} />
        </Right>
      ),
    }),
    ratio: (title: Title, key: Figures<Row>): TableColumn<Row> => ({
      ...figure(title, key),
      render: (value: Figure) => (
        <Right>
          <RatioText value={value} />
        </Right>
      ),
    }),
    difference: (title: Title, key: Figures<Row>): TableColumn<Row> => ({
      ...figure(title, key),
      render: (value: Figure) => (
        <Right>
          <MoneyText isColored value={value} />
        </Right>
      ),
    }),
    moneyOverRatio: (title: Title, key: Figures<Row>, ratio: Figures<Row>): TableColumn<Row> => ({
      ...figure(title, key),
      render: (value: Figure, row) => (
        <Right>
          <MoneyText value={value} />
          <RatioText value={read(row, ratio)} />
        </Right>
      ),
    }),
    countOverMoney: (title: Title, key: Figures<Row>, money: Figures<Row>): TableColumn<Row> => ({
      ...figure(title, key),
      render: (value: Figure, row) => (
        <Right>
          <Text style={count}>{value || '-'}</Text>
          <MoneyText value={read(row, money)} />
        </Right>
      ),
    }),
    countOverRatio: (title: Title, key: Figures<Row>, ratio: Figures<Row>): TableColumn<Row> => ({
      ...figure(title, key),
      render: (value: Figure, row) => (
        <Right>
          <Text style={count}>{value}</Text>
          <RatioText value={read(row, ratio)} />
        </Right>
      ),
    }),
  };
}
