import type {Id} from '@library/core/id';
import type {RowSort} from '@library/shared/data';
import {ExpandableText} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {colors, fonts, Text, View} from 'vantel';
import type {ScrollTableColumn} from 'vantel/inner';
import {formatMoney, MISSING} from '../../text/commonUtils';
import {type ConsumeCompanyRow, type ConsumeType, ConsumeTypeEnum} from './api';
import {BIG_FIVE} from './model';
import {TrendValue, type TrendValueProps} from './TrendValue';

export type ConsumeColumn = ScrollTableColumn<ConsumeCompanyRow> & {
  key: keyof ConsumeCompanyRow;
  title: string;
  /** Writes the value on a card; without it the card shows the field as it is. */
  format?: (value: never) => ReactNode;
  /** Hidden until the user chooses it. */
  isExtra?: boolean;
};

/** The actions for a press on a row's name. */
export type NameActions = {openCompany: (id: Id) => void; openGroup?: (name: string) => void};

export const salesOf = ({sales}: ConsumeCompanyRow) =>
  (sales ?? []).map(({employee_name}) => employee_name ?? '').join(', ') || MISSING;

const sortable = {sortabled: true, sortDirections: ['descend', 'ascend', '']} as const;

function figure(
  key: ConsumeColumn['key'],
  title: string,
  write: (value: never) => ReactNode,
  width = 100,
): ConsumeColumn {
  return {key, title, width, align: 'right', ...sortable, render: write, format: write};
}
const money = (value: number | null | undefined) => formatMoney(value) || MISSING;
function trend(
  key: ConsumeColumn['key'],
  title: string,
  formatType: TrendValueProps['formatType'],
  width?: number,
): ConsumeColumn {
  const draw = (value: number | null | undefined) => <TrendValue value={value} formatType={formatType} />;
  const render = (value: number | null | undefined) => <View style={looks.trend}>{draw(value)}</View>;
  return {...figure(key, title, draw, width), render};
}

const nameColumn = (
  key: ConsumeColumn['key'],
  title: string,
  press: (row: ConsumeCompanyRow) => void,
): ConsumeColumn => ({
  key,
  title,
  width: 130,
  render: (name: string, row) => (
    <Text accessibilityRole="button" numberOfLines={2} style={looks.name} onPress={() => press(row)}>
      {name || MISSING}
    </Text>
  ),
});

const indicators: readonly ConsumeColumn[] = [
  figure('rank', '价值排名', (value: number | null | undefined) => value ?? MISSING, 90),
  figure('sell_cost', '今日消耗', money),
  trend('sell_cost_diff', '较昨日', 'moneyWith2Fixed'),
  trend('sell_cost_ratio', '环比', 'percent', 90),
  figure('yesterday_cost', '昨日消耗', money),
  figure('balance', '余额', money),
  {
    key: 'sales',
    title: '负责销售',
    width: 150,
    render: (_sales, row) => (
      <ExpandableText hasArrow place="over" fontSize={12} lineHeight={18} moreText="... 展开">
        {salesOf(row)}
      </ExpandableText>
    ),
  },
  {
    key: 'sub_name',
    title: '品牌事业部',
    width: 120,
    isExtra: true,
    render: (name: string) => name || MISSING,
  },
];

/** All columns of a list, the fixed one first. */
export function getColumn(
  type: ConsumeType,
  {openCompany, openGroup}: NameActions,
): readonly ConsumeColumn[] {
  const name =
    type === ConsumeTypeEnum.GROUP
      ? nameColumn('group_name', '集团名称', ({group_name = ''}) => openGroup?.(group_name))
      : nameColumn('company_name', '公司名称', ({company_id}) => {
          if (company_id !== undefined) openCompany(company_id);
        });
  return [name, ...indicators];
}

/** Only some departments rank their companies. */
export const isOffered = (key: string, type: ConsumeType, business_line: readonly string[]) =>
  key !== 'rank' || type === ConsumeTypeEnum.GROUP || business_line.includes(BIG_FIVE);

/** Gives each column the sort order that its header shows. */
export const withOrder = (columns: readonly ConsumeColumn[], sort?: RowSort): readonly ConsumeColumn[] =>
  columns.map(column => ({...column, sortOrder: sort?.key === column.key ? sort.order : ''}));

const looks = {
  name: {color: colors.primary_6, ...fonts.h7},
  trend: {alignItems: 'flex-end'},
} as const;
