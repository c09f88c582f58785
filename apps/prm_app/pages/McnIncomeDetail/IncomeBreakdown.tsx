import {useSettled} from '@library/shared/data';
import {writeDate} from '@library/shared/dates';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Search, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {IncomeDimension, type IncomeDimensionValue, type IncomeQuery, type IncomeRow} from '../../api';
import {TipDialog} from '../../components/card/TipDialog';
import {DetailTable, type DetailTableDefinition} from '../../components/detail/DetailTable';
import {useContentWidth} from '../../components/detail/ScopePage';
import {useSortedRequest} from '../../components/tables/useSortedRequest';

const {department, sales, customer, institution, creator} = IncomeDimension;
const ofDepartments = [
  {value: department, label: '部门'},
  {value: sales, label: '销售'},
] as const;
const searched = [
  {value: customer, label: '客户'},
  {value: institution, label: 'mcn&pgc'},
  {value: creator, label: '野生达人'},
] as const;
const TYPING = 300;

/** What a page of incomes lists now, and when that was loaded. */
export function useIncome<Query extends IncomeQuery, Data, Row extends IncomeRow>(
  table: DetailTableDefinition<Query, Data, Row>,
  fields: Omit<NoInfer<Query>, 'dimension'>,
) {
  const [opened] = useState(() => new Date());
  const [dimension, setDimension] = useState<IncomeDimensionValue>(department);
  const [text, setText] = useState('');
  const searchName = useSettled(text, TYPING) ?? '';
  const isSearched = searched.some(({value}) => value === dimension);
  const query = {...fields, dimension} as Query;
  const request = useSortedRequest(table.request, {...query, ...(isSearched && {searchName})});
  const hasScope = query.deptId !== undefined || query.chooseSalesId !== undefined;
  return {
    table,
    query,
    request,
    text,
    setText,
    isSearched,
    setDimension,
    dimensions: hasScope ? [...ofDepartments, ...searched] : searched,
    time: request.time ?? opened,
  };
}

export type IncomeBreakdownProps<Query extends IncomeQuery, Data, Row extends IncomeRow> = {
  income: ReturnType<typeof useIncome<Query, Data, Row>>;
};

/** Whose income it is, by one dimension at a time. */
export function IncomeBreakdown<Query extends IncomeQuery, Data, Row extends IncomeRow>({
  income,
}: IncomeBreakdownProps<Query, Data, Row>) {
  const looks = useTheme(breakdownLooks);
  const {table, query, request, text, setText, isSearched, dimensions, setDimension, time} = income;
  const width = useContentWidth();
  const tips = [
    {list: [`差值、环比数据截至${writeDate(time, 'HH:mm')}`, '野生达人：【客户类型】=“直签达人”的达人数据']},
  ];
  return (
    <View style={looks.box}>
      <View style={looks.head}>
        <Text style={looks.title}>明细</Text>
        <TipDialog content={tips} />
      </View>
      <ModeSwitch<IncomeDimensionValue> data={dimensions} value={query.dimension} onChange={setDimension} />
      {isSearched && <Search showSearchIcon placeholder="请输入名称" value={text} onChange={setText} />}
      <DetailTable
        definition={table}
        question={query}
        request={request}
        width={width}
        word={isSearched ? text : ''}
      />
    </View>
  );
}

const breakdownLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {flex: 1, gap: 8},
    head: {flexDirection: 'row', alignItems: 'center', gap: 4},
    title: {fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
  });
