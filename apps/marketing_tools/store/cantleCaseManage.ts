import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {Region} from '../cases/filters/config';
import type {AdCase, CaseTag, Id} from '../cases/model';

/** Whether the user has a case among his favourites, and how many have. */
export type Mark = {readonly remark: boolean; readonly remarkCount: number};

/** What the pages of the case library share. Lists and choices are each page's own. */
export type CantleCaseManage = {
  /** Of every case that was loaded, by its id: a star shows wherever the case stands. */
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
    const count = (state.marks[id]?.remarkCount ?? 0) + (remark ? 1 : -1);
    return [id, {remark, remarkCount: Math.max(count, 0), asOf: changes}] as const;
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
        .map(({id, remark = false, remarkCount = 0}) => [id, {remark, remarkCount, asOf}] as const);
      return {...state, marks: {...state.marks, ...Object.fromEntries(marks)}};
    },
    [types.updateCaseListByMark]: (state, {payload: ids}: Action<readonly Id[]>) =>
      changeMarks(state, ids, true),
    [types.updateCaseListByUnMark]: (state, {payload: ids}: Action<readonly Id[]>) =>
      changeMarks(state, ids, false),
    [types.updateMyCaseListTotal]: field('myCaseListTotal'),
    [types.receiveTagList]: field('tagList'),
    [types.receiveRegions]: field('regions'),
    [types.receivePostRequestRemainShareCount]: field('ifCanWeChatShareFlag'),
  }),
  initial,
);
