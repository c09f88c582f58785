import type {Id} from '@library/core/id';
import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {Region} from '../cases/filters/config';
import type {AdCase, CaseTag} from '../cases/model';

/** Whether the user has a case among his favourites, how many have, and how often it was shared. */
export type Mark = {readonly remark: boolean; readonly remarkCount: number; readonly shareCount: number};

/** What the pages of the case library share. Lists and choices are each page's own. */
export type CantleCaseManage = {
  /** Of every case that was loaded, by its id: they show wherever the case stands. */
  readonly marks: Readonly<Record<string, Mark & {readonly asOf: number}>>;
  /** How often the user has changed his favourites: by that count the marks are as new as they say. */
  readonly changes: number;
  /** Unknown until they were counted. */
  readonly myCaseListTotal: number | null;
  /** The user's categories, after the one for all favourites. */
  readonly tagList: readonly CaseTag[];
  readonly regions: readonly Region[];
  /** Unknown until it was asked for. */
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

/** The user has changed the marks of these cases. */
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
    /** Loaded cases bring their marks, as they were when the cases were asked for. */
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
    /** Before the back end counts it: the next load tells its own number. */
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
