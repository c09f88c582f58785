import {listOf} from '@library/shared/http';
import {sameContent} from 'vantel/inner';
import type {DiagnoseNode} from '../api/diagnosis';
import {bizAnalysisApi} from '../api/operations';
import {store} from '.';
import {dataBoardActions as actions, initialState} from './dataBoard';
import {keepCosts} from './keepCosts';

/** The business groups whose consumption has fallen. */
export const keepDiagnosis = keepCosts({
  operation: bizAnalysisApi.getDiagnoseConclusion,
  startLoading: () => store.dispatch(actions.updateDiagnoseLoading(true)),
  show(answer) {
    const {DataBoard} = store.getState();
    const conclusion = answer
      ? {group_list: listOf<DiagnoseNode>(answer.group_list)}
      : initialState.diagnoseConclusion;
    if (!sameContent(DataBoard.diagnoseConclusion, conclusion)) {
      store.dispatch(actions.updateDiagnoseConclusion(conclusion));
    }
    if (DataBoard.diagnoseFailed !== !answer) store.dispatch(actions.updateDiagnoseFailed(!answer));
    if (DataBoard.diagnoseLoading) store.dispatch(actions.updateDiagnoseLoading(false));
  },
});

/** Loads the scope again, too, if that has failed: both follow the tick. */
export function retryDiagnosis() {
  store.dispatch(actions.updateDiagnoseLoading(true));
  store.dispatch(actions.updateRefreshTag());
}
