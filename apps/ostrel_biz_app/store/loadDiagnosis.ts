import {latest} from '@library/core/latest';
import {sharedWork} from '@library/core/sharedWork';
import {watch} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {call, listOf} from '@library/shared/http';
import {sameContent} from 'vantel/inner';
import {bizAnalysisApi, type CompanyFields, type Scope} from '../api/operations';
import {store} from '.';
import {isWithoutScope, mapContextStateToProps} from './context';
import {dataBoardActions as actions, initialState} from './dataBoard';
import {costFieldsOf} from './loadConsume';

const loads = latest();
let asked: (Scope & CompanyFields) | undefined;
function forget() {
  loads.cancel();
  asked = undefined;
}
onUserReset(forget);

function show(conclusion = initialState.diagnoseConclusion, hasFailed = false) {
  const {DataBoard} = store.getState();
  if (!sameContent(DataBoard.diagnoseConclusion, conclusion)) {
    store.dispatch(actions.updateDiagnoseConclusion(conclusion));
  }
  if (DataBoard.diagnoseFailed !== hasFailed) store.dispatch(actions.updateDiagnoseFailed(hasFailed));
  if (DataBoard.diagnoseLoading) store.dispatch(actions.updateDiagnoseLoading(false));
}

async function loadDiagnosis() {
  const isLatest = loads.start();
  const state = store.getState();
  const context = mapContextStateToProps(state);
  if (context.contextLoading) return;
  if (isWithoutScope(context)) return show(undefined, true);

  const fields = costFieldsOf(context.contextVal, state.CompanySelector);
  // What is loaded once more changes without a loading state.
  if (!sameContent(fields, asked)) store.dispatch(actions.updateDiagnoseLoading(true));
  asked = fields;
  const answer = await call(bizAnalysisApi.getDiagnoseConclusion, fields).catch(() => undefined);
  if (!isLatest()) return;
  if (answer) show({overview: answer.overview ?? {}, group_list: listOf(answer.group_list)});
  else show(undefined, true);
}

/** The groups whose consumption falls, of whoever is chosen: loaded at each change and each tick. */
export const keepDiagnosis = sharedWork(() => {
  const leave = watch(
    store,
    ({CommonContext, CompanySelector, DataBoard}) => [
      CommonContext.contextVal,
      CommonContext.contextLoading,
      CompanySelector,
      DataBoard.refreshTag.consumeBoard,
    ],
    () => void loadDiagnosis(),
  );
  return () => {
    leave();
    forget();
  };
});

/** Also whose figures these are may have failed to load: the tick asks for both. */
export function retryDiagnosis() {
  store.dispatch(actions.updateDiagnoseLoading(true));
  store.dispatch(actions.updateRefreshTag());
}
