import {fieldsOf, reducerMirror} from '@library/core/store';
import type {DeptOrSalesInfo} from '../api/operations';
import {BizWeek, type WeekStart, WeekStartEnum} from './bizWeek';
import type {DepartmentParams} from './departments';

/** What is known of the department or salesperson whose figures are shown. */
export type ContextRecord = DepartmentParams & {
  readonly businessLines: readonly string[];
  readonly deptOrSalesInfo: DeptOrSalesInfo;
  /** When each module's figures are ready. */
  readonly delayOutputInfo: Readonly<Record<string, unknown>>;
  readonly startOfWeek: WeekStart;
};
export type ContextVal = ContextRecord & {readonly bizWeekIns: BizWeek};

export type BusinessContext = {
  readonly contextLoading: boolean;
  readonly contextVal: ContextRecord;
  /** The last load has ended, well or not. */
  readonly isSettled: boolean;
};

/** Without ids: nothing is known, and there is nothing to ask for. */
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

/** The same object for as long as the record stays: cards compare it. */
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

/** No figures can be asked for: the last load has failed. */
export const isWithoutScope = ({contextLoading, contextVal: {departmentId, employeeId}}: ContextProps) =>
  !contextLoading && !departmentId && !employeeId;
