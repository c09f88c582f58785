import {useStoredValues} from '@library/shared/data';
import type {Option} from '@library/shared/pickers';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import type {CostFilters, DateDimension, Scope} from '../../api';
import type {DetailParams} from '../detail/DetailPage';
import {type DeptPath, formatDeptRequestParams} from '../home/departments';
import {PeriodPicker, PeriodSwitch, SelfOpSwitch} from './CostFilters';
import {HomeCardFrame, type HomeCardFrameProps} from './HomeCardFrame';
import {TabBar} from './TabBar';

type PeriodFilters = {dateDimension: DateDimension} & Partial<CostFilters>;

export type CostCardFrameProps<Filters extends PeriodFilters, Tab extends number | string> = Pick<
  HomeCardFrameProps,
  'name' | 'code' | 'tips'
> & {
  departmentList: DeptPath;
  /** Under which the filters outlast the run. */
  storageKey: string;
  /** What an older version has stored may be anything. With 自运营 among the filters the card lets choose it. */
  readFilters: (stored: Partial<Record<keyof Filters, unknown>>) => Filters;
  /** Which periods the user can choose, unless all. */
  periods?: readonly Option<DateDimension>[];
  /** A filter that is chosen by tabs. */
  tabs?: {field: keyof Filters; data: readonly Option<Tab>[]};
  /** The button to the card's page. */
  renderDetail?: (params: DetailParams<Filters>) => ReactNode;
  /** Some of what is stored may be chosen in the content. */
  children: (filters: Filters, scope: Scope, change: (changes: Partial<Filters>) => void) => ReactNode;
};

/** So many periods have room beside the card's name. */
const MOST_BESIDE = 3;

/** The frame of a card whose costs are those of a period, and maybe only of customers whom an agent runs himself. */
export function CostCardFrame<Filters extends PeriodFilters, Tab extends number | string = string>({
  name,
  code,
  tips,
  departmentList,
  storageKey,
  readFilters,
  periods,
  tabs,
  renderDetail,
  children,
}: CostCardFrameProps<Filters, Tab>) {
  const place = {cardName: name, cardCode: code};
  const {values, change} = useStoredValues<Filters>(storageKey, readFilters({}));
  const filters = values && readFilters(values);
  const PeriodFilter = periods && periods.length <= MOST_BESIDE ? PeriodSwitch : PeriodPicker;
  const choose = (changes: object) => void change(changes as Partial<Filters>);
  return (
    <HomeCardFrame
      name={name}
      code={code}
      tips={tips}
      extra={
        filters && (
          <>
            <PeriodFilter
              options={periods}
              value={filters.dateDimension}
              onChange={dateDimension => choose({dateDimension})}
              place={place}
            />
            {renderDetail?.({dept: departmentList.at(-1), ...filters})}
          </>
        )
      }
    >
      {filters && (
        <View style={styles.body}>
          {filters.selfOp !== undefined && (
            <SelfOpSwitch value={filters.selfOp} onChange={selfOp => choose({selfOp})} place={place} />
          )}
          {tabs && (
            <TabBar
              data={tabs.data}
              value={filters[tabs.field] as Tab}
              onChange={tab => choose({[tabs.field]: tab})}
              place={place}
            />
          )}
          {children(filters, formatDeptRequestParams(departmentList), choose)}
        </View>
      )}
    </HomeCardFrame>
  );
}

const styles = StyleSheet.create({body: {gap: 12}});
