import {fieldsOf, reducerMirror} from '@library/core/store';
import type {DeptOrSalesInfo} from '../api/operations';
import {BizWeek, type WeekStart, WeekStartEnum} from './bizWeek';
import type {DepartmentParams} from './departments';

/** The chosen department or salesperson, and what is known of it. */
export type ContextRecord = DepartmentParams & {
  readonly businessLines: readonly string[];
  readonly deptOrSalesInfo: DeptOrSalesInfo;
  /** The days up to which each module has figures. */
  readonly delayOutputInfo: Readonly<Record<string, unknown>>;
  readonly startOfWeek: WeekStart;
};
export type ContextVal = ContextRecord & {readonly bizWeekIns: BizWeek};

export type BusinessContext = {
  readonly contextLoading: boolean;
  readonly contextVal: ContextRecord;
  /** Whether the last load has ended, even if it failed. */
  readonly isSettled: boolean;
};

/** Has no ids, so that nothing can be loaded for it. */
export const defaultContextVal: ContextRecord = {
  businessLines: [],
  deptOrSalesInfo: {},
  delayOutputInfo: {},
  startOfWeek: WeekStartEnum.WEEK_FRIDAY,
};

const field = fieldsOf<BusinessContext>();

export const {actions: contextActions, reducer: contextReducer} = reducerMirror(
  ['updateContextLoading', 'updateContextVal', 'updateIsSettled'],
  'OSTREL_COMMON_CONTEXT',
  types => ({
    [types.updateContextLoading]: field('contextLoading'),
    [types.updateContextVal]: field('contextVal'),
    [types.updateIsSettled]: field('isSettled'),
  }),
  {contextLoading: true, contextVal: defaultContextVal, isSettled: false} as BusinessContext,
);

const weeks = new Map<WeekStart, BizWeek>();
const complete = new WeakMap<ContextRecord, ContextVal>();

/** Gives the same object for the same record, as cards compare it. */
function withWeek(record: ContextRecord): ContextVal {
  const {startOfWeek} = record;
  const week = weeks.get(startOfWeek) ?? new BizWeek({startOfWeek});
  weeks.set(startOfWeek, week);
  const whole = complete.get(record) ?? {...record, bizWeekIns: week};
  complete.set(record, whole);
  return whole;
}

export type ContextProps = {contextLoading: boolean; contextVal: ContextVal};

export const mapContextStateToProps = ({CommonContext}: {CommonContext: BusinessContext}): ContextProps => ({
  contextLoading: CommonContext.contextLoading,
  contextVal: withWeek(CommonContext.contextVal),
});

/** Whether the scope couldn't be loaded, so that there are no figures to load either. */
export const isWithoutScope = ({contextLoading, contextVal: {departmentId, employeeId}}: ContextProps) =>
  !contextLoading && !departmentId && !employeeId;
