import {fieldsOf, reducerMirror} from '@library/core/store';
import type {CardGroup} from '../api';
import type {ChannelDeptNode} from '../components/home/departments';

export type GlobalSearch = {
  /** Whether `departmentList` is settled: before that no card loads anything. */
  readonly validFlag: boolean;
  /** The path to the department or salesperson whose figures all cards show; empty for a salesperson's own. */
  readonly departmentList: readonly ChannelDeptNode[];
  /** The cards of the chosen group. */
  readonly visibleCardList: CardGroup['cardLabels'];
};

const initial: GlobalSearch = {validFlag: false, departmentList: [], visibleCardList: []};
const field = fieldsOf<GlobalSearch>();

export const GLOBAL_SEARCH_NAME = 'prm_app_GLOBAL_SEARCH';

export const {actions: globalSearchActions, reducer: globalSearchReducer} = reducerMirror(
  ['updateValidFlag', 'updateDepartmentList', 'updateVisibleCardList'],
  GLOBAL_SEARCH_NAME,
  types => ({
    [types.updateValidFlag]: field('validFlag'),
    [types.updateDepartmentList]: field('departmentList'),
    [types.updateVisibleCardList]: field('visibleCardList'),
  }),
  initial,
);
