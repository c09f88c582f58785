/*
 * Declares the requests for GMV and for settled and ordered amounts. The GMV ones take a scope
 * without a period, since their figures run from midnight; the others take a `PeriodScope`, which
 * may hold days of the user's own. Template types compose many of the field names.
 */
import type {OptionValue} from '@library/shared/pickers';
import type {BelowFields} from './costDimensions';
import {endpoint} from './client';
import type {Figures, HourCost} from './consumption';
import type {DayAmount, Details, List, PeriodScope, Scope} from './endpoints';

/** A figure, its change against the period before in percent, and the difference. */
type Compared<Name extends string> = Name | `${Name}Qoq` | `${Name}Diff`;
/**
 * With "real" or "order" in front these make four names, such as `realActiveCustomerNum`.
 * `Compared` turns each into three, so twelve fields in all.
 */
type Active = 'ActiveCustomerNum' | 'ActiveAdvCustomerNum';

/** Settled amounts ("real") and ordered ones. */
export type CorribPerformance = Figures<
  | Compared<
      | 'totalRealAmount'
      | 'totalOrderAmount'
      | 'yesterdayRealAmount'
      | 'yesterdayOrderAmount'
      | `${'real' | 'order'}${Active}`
    >
  | 'totalRealAmountYoy'
  | 'totalOrderAmountYoy'
  | 'totalRealAmountLastYearDiff'
  | 'orderAmountLastYearDiff'
>;

/**
 * The difference to last year is `totalRealAmountYearDiff` here but `totalRealAmountLastYearDiff`
 * in `CorribPerformance`, so the two can't share a reader for it.
 */
export type CorribDepartment = {departmentName?: string | null} & Figures<
  | Compared<'totalRealAmount' | 'totalOrderAmount' | `${'real' | 'order'}${Active}`>
  | `total${'Real' | 'Order'}Amount${'Yoy' | 'YearDiff'}`
>;
/**
 * Nothing ties the two lists together: either may be missing, and their days should be paired by
 * date, not by position.
 */
export type CorribDepartmentTrend = {
  departmentId: OptionValue;
  name?: string | null;
  realIncomeVOList?: readonly DayAmount[] | null;
  orderIncomeVOList?: readonly DayAmount[] | null;
};

export type CorribIncome = {name: string; incomeList?: readonly DayAmount[] | null};

/** The GMV since midnight, and its change against yesterday up to the same time: 0.1 is 10%. */
export type GmvSoFar = Figures<'realtimeGmvCost' | 'realtimeGmvQoq'>;
/**
 * `realtimeGmvQoq` is a fraction, while the `Qoq` fields of `Compared` are in percent: a rise of
 * 12% is 0.12 here and 12 there.
 */
export type CorribGmv = GmvSoFar & {performanceList?: readonly HourCost[] | null};
export type CorribGmvRow = GmvSoFar & {id: OptionValue; name: string};

/** Operations on what service providers settle, order and sell. */
export const corribApi = {
  getCorribGmv: endpoint<Scope, CorribGmv>('/appMetrics/corrib/gmv', 'CORRIB_GMV_PERFORMANCE'),
  getCorribGmvDetail: endpoint<Scope & BelowFields & {dimension: number}, Details<CorribGmvRow>>(
    '/appMetrics/corrib/gmv/detail',
    'CORRIB_GMV_PERFORMANCE_DETAIL',
  ),

  getCorribPerformance: endpoint<PeriodScope, CorribPerformance>(
    '/appMetrics/corrib/performance',
    'CORRIB_PERFORMANCE',
  ),
  getCorribPerformanceTrend: endpoint<PeriodScope, {incomeVOList?: readonly CorribIncome[] | null}>(
    '/appMetrics/corrib/performance/trend',
    'CORRIB_PERFORMANCE_TREND',
  ),
  getCorribPerformanceDepartment: endpoint<PeriodScope, List<CorribDepartment>>(
    '/appMetrics/corrib/performance/department',
    'CORRIB_DEP_PERFORMANCE',
  ),
  getCorribPerformanceDepartmentTrend: endpoint<PeriodScope, List<CorribDepartmentTrend>>(
    '/appMetrics/corrib/performance/department/trend',
    'CORRIB_DEP_PERFORMANCE_TREND',
  ),
};
