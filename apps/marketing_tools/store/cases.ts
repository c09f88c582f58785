import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import {keepLatest} from '@library/core/store';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {
  call,
  callForBody,
  cleanFields,
  isFullPage,
  listOf,
  mapRows,
  type Operation,
  withoutAbsent,
} from '@library/shared/http';
import {useSelector} from 'react-redux';
import {API, type CaseCategory, type CaseQuery} from '../api';
import {type AdCase, CASE_CATEGORY} from '../cases/model';
import {type ToolkitState, store} from '.';
import {CantleCaseActions, type Mark} from './cantleCaseManage';

export type CasePage = {
  data: readonly AdCase[];
  total: number;
  /** Only set if the total doesn't tell it. */
  hasMore?: boolean;
  /** The number of native cases that the same query finds; 0 if they can't be counted. */
  nativeTotal?: Promise<number>;
};

/** Removes fields that are null, such as missing pictures or categories. */
const caseOf = (told: AdCase) => withoutAbsent(told) as AdCase;

/** Loads cases, and updates their marks everywhere. */
async function withMarks<Answer>(
  load: () => Promise<Answer>,
  casesOf: (answer: Answer) => readonly AdCase[],
) {
  const isSameUser = rememberUser();
  const asOf = store.getState().cantleCaseManage.changes;
  const answer = await load();
  if (isSameUser()) store.dispatch(CantleCaseActions.receiveMarks({cases: casesOf(answer), asOf}));
  return answer;
}

const listCases = <Fields extends {limit: number}>(
  operation: Operation<Fields, readonly AdCase[]>,
  query: Fields,
) =>
  withMarks(
    async (): Promise<CasePage> => {
      const {data, total} = await callForBody<any, readonly AdCase[]>(operation, query);
      const cases = mapRows(listOf<AdCase>(data), caseOf);
      if (!total && isFullPage(cases, query.limit)) return {data: cases, total: 0, hasMore: true};
      return {data: cases, total: Number(total) || 0};
    },
    ({data}) => data,
  );

/** A page of the ad database. Auditors of the app store have a list of their own. */
export const searchCantleCaseList = ({keyword = '', ...query}: CaseQuery) =>
  listCases(userInstance.isAuditorRole ? API.auditorSearchCantleCaseList : API.searchCantleCaseList, {
    ...query,
    keyword: keyword.trim(),
  });

/** Added to native cases, whose answers may lack it. */
const native = {caseCategory: CASE_CATEGORY.UGC_CASE};

/** A page of native cases, which were recorded on phones. Empty filters aren't sent. */
export async function requestNativeCantleCaseList(query: CaseQuery): Promise<CasePage> {
  const found = await listCases(API.searchNativeCaseList, cleanFields(query) as CaseQuery);
  return {...found, data: found.data.map(one => ({...one, ...native}))};
}

/** The first page also counts the native cases that the same query finds. */
export async function requestCantleCaseList(query: CaseQuery): Promise<CasePage> {
  if (query.page !== 1) return searchCantleCaseList(cleanFields(query) as CaseQuery);
  const cases = searchCantleCaseList(query);
  const nativeTotal = requestNativeCantleCaseList(query).then(
    ({total}) => total,
    () => 0,
  );
  return {...(await cases), nativeTotal};
}

export const requestMyCaseList = (query: {page: number; limit: number; tagId?: number}) =>
  listCases(API.getMyCaseList, query);

/** Counts all favourites. */
export const countMyCases = keepLatest(
  () => requestMyCaseList({page: 1, limit: 1}),
  ({total, hasMore}) => store.dispatch(CantleCaseActions.updateMyCaseListTotal(hasMore ? null : total)),
);

const detailOf = (load: () => Promise<AdCase | undefined>, kind?: Pick<AdCase, 'caseCategory'>) =>
  withMarks(
    async () => {
      const told = await load();
      return told && {...caseOf(told), ...kind};
    },
    found => (found ? [found] : []),
  );

export const getCantleCaseDetail = (which: {cantleCaseId: Id; itemId?: Id; caseCategory?: CaseCategory}) =>
  detailOf(() => call(API.getCantleCaseDetail, which));

export const getNativeCantleCaseDetail = (ugcCaseId: Id) =>
  detailOf(() => call(API.getNativeCantleCaseDetail, {ugcCaseId}), native);

const beingChanged = new Set<string>();
onUserReset(() => beingChanged.clear());

/** Changes favourites, and gives whether it did: while a case is being changed, a second change does nothing. */
async function changeMarks(ids: readonly Id[], change: () => Promise<unknown>, keep: () => void) {
  const names = ids.map(String);
  if (names.some(name => beingChanged.has(name))) return false;
  const isSameUser = rememberUser();
  for (const name of names) beingChanged.add(name);
  try {
    await change();
  } finally {
    for (const name of names) beingChanged.delete(name);
  }
  if (isSameUser()) keep();
  return isSameUser();
}

export const markCase = (fields: {caseId: Id; caseCategory: CaseCategory; itemId?: Id}) =>
  changeMarks(
    [fields.caseId],
    () => call(API.markCase, fields),
    () => store.dispatch(CantleCaseActions.updateCaseListByMark([fields.caseId])),
  );

export const unMarkCase = (caseIds: readonly Id[]) =>
  changeMarks(
    caseIds,
    () => call(API.unMarkCase, {caseIds, allUnmark: false}),
    () => store.dispatch(CantleCaseActions.updateCaseListByUnMark(caseIds)),
  );

export const countShare = ({id}: AdCase) => store.dispatch(CantleCaseActions.countShare(id));

const newest = ({remark = false, remarkCount = 0, shareCount = 0}: AdCase, known: Mark | undefined): Mark =>
  known ?? {remark, remarkCount, shareCount};

/** The newest mark of a case: `useMark` is for drawing it, `markOf` for handlers. */
export const useMark = (one: AdCase) =>
  newest(
    one,
    useSelector((state: ToolkitState) => state.cantleCaseManage.marks[one.id]),
  );
export const markOf = (one: AdCase) => newest(one, store.getState().cantleCaseManage.marks[one.id]);
