import type {Id} from '@library/core/id';
import {toDate} from '@library/shared/dates';
import type {DeptNode} from '@library/shared/org';
import type {OpportunityFilter, PageFields} from '../../api';
import {
  type EnumKey,
  type EnumMap,
  filterEnumByExtMap,
  OPPORTUNITY_RT,
  OPPORTUNITY_SOURCE,
  type RecordTypeItem,
} from '../../enums';

export type OpportunityPanelFilter = {
  readonly opportunitySourceFilter: readonly string[];
  readonly opportunityModeFilter: readonly string[];
  readonly opportunityStatusFilter: readonly string[];
  readonly opportunityStageFilter: readonly string[];
  /** Empty, or the first and the last moment. */
  readonly create_time: readonly Date[];
};

export type OpportunityFilterState = {
  readonly budget_start_date?: Date;
  readonly budget_end_date?: Date;
  /** The path to the chosen department, from the top. */
  readonly readDepartmentIds: readonly Id[];
  readonly filterParams: OpportunityPanelFilter;
};

export const initialOpportunityFilter: OpportunityPanelFilter = {
  opportunitySourceFilter: [],
  opportunityModeFilter: [],
  opportunityStatusFilter: [],
  opportunityStageFilter: [],
  create_time: [],
};

type ChoiceField = Exclude<keyof OpportunityPanelFilter, 'create_time'>;

export const filterFields = [
  {label: '商机来源', name: 'opportunitySourceFilter', enumKey: 'source', cols: 4},
  {label: '商机模式', name: 'opportunityModeFilter', enumKey: 'opportunityType', cols: 4},
  {label: '商机状态', name: 'opportunityStatusFilter', enumKey: 'stageType', cols: 3},
  {label: '商机阶段', name: 'opportunityStageFilter', enumKey: 'stage', cols: 3},
] as const satisfies readonly {label: string; name: ChoiceField; enumKey: EnumKey; cols: number}[];

const carTypes: readonly string[] = [OPPORTUNITY_RT.CDC, OPPORTUNITY_RT.QICHE];
const byRecordType: readonly EnumKey[] = ['opportunityType', 'stage'];

/** The options of a filter. Users who sell to car makers only get those for cars. */
export function optionsOf(key: EnumKey, enumMap: EnumMap, recordTypes: readonly RecordTypeItem[]) {
  const options = enumMap[key] ?? [];
  if (key === 'source') return options.filter(({value}) => value === OPPORTUNITY_SOURCE.SYSTEM);
  const ownCarTypes = recordTypes.map(({name}) => name).filter(name => carTypes.includes(name));
  if (ownCarTypes.length === 0 || !byRecordType.includes(key)) return options;
  return filterEnumByExtMap(options, {filterKey: 'includeRecordType', filterValue: ownCarTypes});
}

const isSet = (value: unknown): boolean => {
  if (Array.isArray(value)) return value.some(one => one !== null && one !== undefined);
  return typeof value === 'object' && value !== null && Object.keys(value).length > 0;
};

/** The number of groups with a chosen value. */
export const getFilterLength = (filters: object = {}): number => Object.values(filters).filter(isSet).length;

/** The request for a page of the list, only with the filters that are set. */
export function genOpportunityReqParams(
  {budget_start_date, budget_end_date, readDepartmentIds, filterParams}: OpportunityFilterState,
  page: PageFields,
): {filter: OpportunityFilter} & PageFields {
  const [from, to] = filterParams.create_time;
  const filter: OpportunityFilter = {
    sourceList: filterParams.opportunitySourceFilter,
    opportunityTypeList: filterParams.opportunityModeFilter,
    stageTypeList: filterParams.opportunityStatusFilter,
    stageList: filterParams.opportunityStageFilter,
    ownerDeptId: readDepartmentIds.at(-1),
    createTimeGte: from?.getTime(),
    createTimeLte: to?.getTime(),
    budgetStartTime: budget_start_date?.getTime(),
    budgetEndTime: budget_end_date?.getTime(),
  };
  const set = Object.entries(filter).filter(
    ([, value]) => value !== undefined && !(Array.isArray(value) && value.length === 0),
  );
  return {filter: Object.fromEntries(set), ...page};
}

/** The names of the departments on a path, without those that are gone. */
export function getDepartmentName(
  tree: readonly DeptNode[],
  {readDepartmentIds}: Pick<OpportunityFilterState, 'readDepartmentIds'>,
): string {
  const names: string[] = [];
  let level = tree;
  for (const id of readDepartmentIds) {
    const node = level.find(({value}) => String(value) === String(id));
    if (!node) continue;
    names.push(node.label);
    level = node.children ?? [];
  }
  return names.join('/');
}

export const getDepartmentsSize = (tree: readonly DeptNode[] = []): number =>
  tree.reduce((size, {children}) => size + 1 + getDepartmentsSize(children), 0);

/** A date from a link, which is a text or milliseconds; `undefined` for anything else. */
export function dateFromOutside(value: unknown): Date | undefined {
  if (!(value instanceof Date) && typeof value !== 'string' && typeof value !== 'number') return undefined;
  const date = toDate(typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
