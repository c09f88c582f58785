import {useSettled} from '@library/shared/data';
import {writeDate} from '@library/shared/dates';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Search, Text, type Theme, useTheme, View} from 'vantel';
import type {Scope} from '../../api/endpoints';
import {IncomeDimension, type IncomeDimensionValue, type IncomeQuery, type IncomeRow} from '../../api/mcn';
import {TipDialog} from '../../components/card/TipDialog';
import {useSortedRequest} from '../../components/tables/useSortedRequest';
import {IncomeRows, type IncomeSource} from './IncomeRows';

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
export function useIncome<Fields extends Scope, Data, Row extends IncomeRow>(
  source: IncomeSource<Fields & IncomeQuery, Data, Row>,
  fields: Fields,
) {
  const [opened] = useState(() => new Date());
  const [dimension, setDimension] = useState<IncomeDimensionValue>(department);
  const [text, setText] = useState('');
  const searchName = useSettled(text, TYPING) ?? '';
  const isSearched = searched.some(({value}) => value === dimension);
  const query = {...fields, dimension};
  const request = useSortedRequest(source.api, {...query, ...(isSearched && {searchName})});
  const hasScope = fields.deptId !== undefined || fields.chooseSalesId !== undefined;
  return {
    source,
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

export type IncomeBreakdownProps<Fields extends Scope, Data, Row extends IncomeRow> = {
  income: ReturnType<typeof useIncome<Fields, Data, Row>>;
};

/** Whose income it is, by one dimension at a time. */
export function IncomeBreakdown<Fields extends Scope, Data, Row extends IncomeRow>({
  income,
}: IncomeBreakdownProps<Fields, Data, Row>) {
  const looks = useTheme(breakdownLooks);
  const {source, query, request, text, setText, isSearched, dimensions, setDimension, time} = income;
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
      <IncomeRows source={source} query={query} request={request} word={isSearched ? text : ''} />
    </View>
  );
}

const breakdownLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {flex: 1, gap: 8},
    head: {flexDirection: 'row', alignItems: 'center', gap: 4},
    title: {fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
  });
