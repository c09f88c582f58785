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
  /** The key under which the filters are stored. */
  storageKey: string;
  /** Makes filters of stored values, which may come from an older version. For 自运营 among them the card has a switch. */
  readFilters: (stored: Partial<Record<keyof Filters, unknown>>) => Filters;
  /** The periods that the user can choose; all by default. */
  periods?: readonly Option<DateDimension>[];
  /** The filter that the card's tabs change. */
  tabs?: {field: keyof Filters; data: readonly Option<Tab>[]};
  /** Draws the button to the card's page. */
  renderDetail?: (params: DetailParams<Filters>) => ReactNode;
  /** Gets `change`, as the content may have filters of its own. */
  children: (filters: Filters, scope: Scope, change: (changes: Partial<Filters>) => void) => ReactNode;
};

/** The number of periods that fit beside the card's name. */
const MOST_BESIDE = 3;

/** The frame of a card with the costs of a period, which may be restricted to customers whom an agent runs himself. */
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
