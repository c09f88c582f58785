import {BackendFailure, call, type Operation} from '@library/shared/http';
import {
  type AccountDiagnoseResult,
  type DiagnoseType,
  EDiagnoseTypeEnum,
  type PlanDiagnoseResult,
} from '../../../api/diagnosis';
import {bizAnalysisApi} from '../../../api/operations';
import {store} from '../../../store';
import {dataBoardActions as actions, type DiagnoseCacheEntry} from '../../../store/dataBoard';

/** An account or a plan to diagnose. */
export type DiagnoseTarget = {type: DiagnoseType; id: number | string; name: string};

export type Diagnosis =
  | {kind: 'account'; result: AccountDiagnoseResult}
  | {kind: 'plan'; result: PlanDiagnoseResult};

export const DIAGNOSE_RESULT_CACHE_TIME = 120_000;

type Shelf<Result> = {
  read: () => readonly DiagnoseCacheEntry<Result>[];
  write: (entries: readonly DiagnoseCacheEntry<Result>[]) => void;
};

const accounts: Shelf<AccountDiagnoseResult> = {
  read: () => store.getState().DataBoard.diagnoseOfAccounts,
  write: entries => store.dispatch(actions.updateDiagnoseOfAccounts(entries)),
};
const plans: Shelf<PlanDiagnoseResult> = {
  read: () => store.getState().DataBoard.diagnoseOfPlans,
  write: entries => store.dispatch(actions.updateDiagnoseOfPlans(entries)),
};

async function lookUp<Fields extends object, Result>(
  {id, name, type}: DiagnoseTarget,
  {read, write}: Shelf<Result>,
  operation: Operation<Fields, Result>,
  fields: Fields,
): Promise<Result> {
  const isSame = (entry: DiagnoseCacheEntry<Result>) => entry.id === id && entry.name === name;
  const known = read().find(isSame);
  if (known && Date.now() - known.updateTime < DIAGNOSE_RESULT_CACHE_TIME) return known.data;

  const data = await call<Fields, Result>(operation, ...([fields] as never));
  if (data === undefined) throw new BackendFailure('refused', '查询超时，请刷新重试');
  const others = read().filter(entry => !isSame(entry));
  write([...others, {id, name, type, updateTime: Date.now(), data}]);
  return data;
}

/** Single texts may be null. */
const told = (texts: readonly (string | null)[] | undefined | null) =>
  texts?.filter((text): text is string => text !== null);

/** The back end's diagnosis of an account or a plan, which is cached for two minutes. */
export async function diagnose(target: DiagnoseTarget): Promise<Diagnosis> {
  const {id, type} = target;
  if (type === EDiagnoseTypeEnum.account) {
    const operation = bizAnalysisApi.getDiagnoseConclusionOfAccount;
    const result = await lookUp(target, accounts, operation, {adv_id: id});
    const [conclusions, need_focus_tag] = [told(result.conclusions), told(result.need_focus_tag)];
    return {kind: 'account', result: {...result, conclusions, need_focus_tag}};
  }
  const operation = bizAnalysisApi.getDiagnoseConclusionOfPlan;
  const result = await lookUp(target, plans, operation, {ad_id: id});
  const conclusions = result.conclusions?.map(one => ({...one, details: told(one.details)}));
  return {kind: 'plan', result: {...result, ad_status: told(result.ad_status), conclusions}};
}
