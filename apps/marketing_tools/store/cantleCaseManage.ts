import type {Id} from '@library/core/id';
import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {Region} from '../cases/filters/config';
import type {AdCase, CaseTag} from '../cases/model';

/** Whether a case is one of the user's favourites, how many users have it there, and how often it was shared. */
export type Mark = {readonly remark: boolean; readonly remarkCount: number; readonly shareCount: number};

/** The state that the pages of the case library share. Each page has its own lists and filters. */
export type CantleCaseManage = {
  /** The marks of all loaded cases by their ids, so that a case shows the same ones everywhere. */
  readonly marks: Readonly<Record<string, Mark & {readonly asOf: number}>>;
  /** Counts the user's changes of his favourites. A mark's `asOf` is the count at which it was true. */
  readonly changes: number;
  /** Null until the favourites are counted. */
  readonly myCaseListTotal: number | null;
  /** The user's categories, after the one for all favourites. */
  readonly tagList: readonly CaseTag[];
  readonly regions: readonly Region[];
  /** Null until the right is loaded. */
  readonly ifCanWeChatShareFlag: boolean | null;
};

const initial: CantleCaseManage = {
  marks: {},
  changes: 0,
  myCaseListTotal: null,
  tagList: [],
  regions: [],
  ifCanWeChatShareFlag: null,
};

const field = fieldsOf<CantleCaseManage>();

/** Applies the user's change to the marks of these cases. */
function changeMarks(state: CantleCaseManage, ids: readonly Id[], remark: boolean): CantleCaseManage {
  const changes = state.changes + 1;
  const marks = ids.map(id => {
    const {remarkCount = 0, shareCount = 0} = state.marks[id] ?? {};
    const count = Math.max(remarkCount + (remark ? 1 : -1), 0);
    return [id, {remark, remarkCount: count, shareCount, asOf: changes}] as const;
  });
  const {myCaseListTotal: total} = state;
  return {
    ...state,
    changes,
    marks: {...state.marks, ...Object.fromEntries(marks)},
    myCaseListTotal: total === null ? null : Math.max(total + (remark ? ids.length : -ids.length), 0),
  };
}

export const {actions: CantleCaseActions, reducer: cantleCaseManage} = reducerMirror(
  [
    'receiveMarks',
    'updateCaseListByMark',
    'updateCaseListByUnMark',
    'countShare',
    'updateMyCaseListTotal',
    'receiveTagList',
    'receiveRegions',
    'receivePostRequestRemainShareCount',
  ],
  'CantleCase',
  types => ({
    /** Takes the marks of loaded cases, unless the user has changed them since the cases were asked for. */
    [types.receiveMarks]: (
      state: CantleCaseManage,
      {payload: {cases, asOf}}: Action<{cases: readonly AdCase[]; asOf: number}>,
    ) => {
      const marks = cases
        .filter(({id}) => (state.marks[id]?.asOf ?? 0) <= asOf)
        .map(
          ({id, remark = false, remarkCount = 0, shareCount = 0}) =>
            [id, {remark, remarkCount, shareCount, asOf}] as const,
        );
      return {...state, marks: {...state.marks, ...Object.fromEntries(marks)}};
    },
    [types.updateCaseListByMark]: (state, {payload: ids}: Action<readonly Id[]>) =>
      changeMarks(state, ids, true),
    [types.updateCaseListByUnMark]: (state, {payload: ids}: Action<readonly Id[]>) =>
      changeMarks(state, ids, false),
    /** Counts a share before the back end does; the next load brings its number. */
    [types.countShare]: (state, {payload: id}: Action<Id>) => {
      const mark = state.marks[id];
      if (!mark) return state;
      return {...state, marks: {...state.marks, [id]: {...mark, shareCount: mark.shareCount + 1}}};
    },
    [types.updateMyCaseListTotal]: field('myCaseListTotal'),
    [types.receiveTagList]: field('tagList'),
    [types.receiveRegions]: field('regions'),
    [types.receivePostRequestRemainShareCount]: field('ifCanWeChatShareFlag'),
  }),
  initial,
);
