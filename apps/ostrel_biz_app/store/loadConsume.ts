import {latest} from '@library/core/latest';
import {sharedWork} from '@library/core/sharedWork';
import {onUserReset} from '@library/core/userReset';
import {call} from '@library/shared/http';
import {Toast} from 'vantel';
import {sameContent} from 'vantel/inner';
import {bizAnalysisApi, type CompanyFields, type CostIndexAnswer, type Scope} from '../api/operations';
import {store} from '.';
import type {CompanySelection} from './company';
import {isWithoutScope, mapContextStateToProps} from './context';
import {type Consume, dataBoardActions as actions, initialState} from './dataBoard';
import {type DepartmentParams, scopeOf} from './departments';
import {watch} from '@library/core/store';

const loads = latest();
let asked: CostFields | undefined;
function forget() {
  loads.cancel();
  asked = undefined;
}
onUserReset(forget);

type CostFields = Scope & CompanyFields;
/** Whose consumption: that of the scope, or of one company or group in it. */
export const costFieldsOf = (
  scope: DepartmentParams,
  {company_id, group_name}: CompanySelection,
): CostFields => ({...scopeOf(scope), company_id, group_name});

function recordOf(answer: CostIndexAnswer): Consume {
  const ratio = Number(answer.total_cost_diff_ratio ?? 0);
  return {
    todayConsume: answer.total_cost,
    customerNum: answer.today_active_count,
    consumeRatio: ratio,
    hasRatio: ratio !== 0,
    totalCostDiff: answer.total_cost_diff,
    business_tag: answer.business_tag,
    cost_items: answer.cost_items,
  };
}

function show(consume: Consume) {
  const {DataBoard} = store.getState();
  // The same figures again are no reason to draw anything.
  if (!sameContent(DataBoard.consume, consume)) store.dispatch(actions.updateConsume(consume));
  if (DataBoard.consumeLoading) store.dispatch(actions.updateConsumeLoading(false));
}

async function loadConsume() {
  const isLatest = loads.start();
  const state = store.getState();
  const context = mapContextStateToProps(state);
  if (context.contextLoading) return;
  if (isWithoutScope(context)) return show(initialState.consume);

  const fields = costFieldsOf(context.contextVal, state.CompanySelector);
  // What is loaded once more changes without a loading state.
  if (!sameContent(fields, asked)) store.dispatch(actions.updateConsumeLoading(true));
  asked = fields;
  const answer = await call(bizAnalysisApi.getCostIndex, fields).catch(() => undefined);
  if (!isLatest()) return;
  show(answer ? recordOf(answer) : initialState.consume);
  if (!answer) Toast.error('获取消耗失败, 请退出APP后重试');
}

/** Today's consumption of whoever is chosen, loaded at each change and each tick. */
export const keepConsume = sharedWork(() => {
  const leave = watch(
    store,
    ({CommonContext, CompanySelector, DataBoard}) => [
      CommonContext.contextVal,
      CommonContext.contextLoading,
      CompanySelector,
      DataBoard.refreshTag.consumeBoard,
    ],
    () => void loadConsume(),
  );
  return () => {
    leave();
    forget();
  };
});
