import {listOf} from '@library/shared/http';
import {Toast} from 'vantel';
import {sameContent} from 'vantel/inner';
import {bizAnalysisApi, type CostIndexAnswer, type CostItem} from '../api/operations';
import {store} from '.';
import {type Consume, dataBoardActions as actions, initialState} from './dataBoard';
import {keepCosts} from './keepCosts';

function recordOf(answer: CostIndexAnswer): Consume {
  const ratio = Number(answer.total_cost_diff_ratio ?? 0);
  return {
    todayConsume: answer.total_cost,
    customerNum: answer.today_active_count,
    consumeRatio: ratio,
    hasRatio: ratio !== 0,
    totalCostDiff: answer.total_cost_diff,
    business_tag: answer.business_tag,
    cost_items: listOf<CostItem>(answer.cost_items),
  };
}

export const keepConsume = keepCosts({
  operation: bizAnalysisApi.getCostIndex,
  startLoading: () => store.dispatch(actions.updateConsumeLoading(true)),
  show(answer) {
    const {DataBoard} = store.getState();
    const consume = answer ? recordOf(answer) : initialState.consume;
    // The same figures again must not draw anything anew.
    if (!sameContent(DataBoard.consume, consume)) store.dispatch(actions.updateConsume(consume));
    store.dispatch(actions.updateConsumeTime(answer && Date.now()));
    if (DataBoard.consumeFailed !== !answer) store.dispatch(actions.updateConsumeFailed(!answer));
    if (DataBoard.consumeLoading) store.dispatch(actions.updateConsumeLoading(false));
  },
  onFailed: () => Toast.error('获取消耗失败, 请退出APP后重试'),
});

/** Loads the scope again, too, if that has failed: both follow the tick. */
export function retryConsume() {
  store.dispatch(actions.updateConsumeLoading(true));
  store.dispatch(actions.updateRefreshTag());
}
