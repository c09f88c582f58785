import appEventBus from '@library/core/eventBus';
import {CompanyPage, useOpens} from '../../components/webPage/CompanyPage';
import {useWaysOut} from '../../components/webPage/waysOut';

/** The reports shared before, and the leads that they have brought. */
export function ReportHistory() {
  const opens = useOpens();
  const {goBack} = useWaysOut();
  return (
    <CompanyPage
      title="历史分享报告"
      path="report/history"
      lane="reportDetailLane"
      messages={{
        JUMP_2_REPORT_DETAIL: opens('ReportDetail'),
        JUMP_2_CLUE_DETAIL: params =>
          appEventBus.appNavigate({
            appKey: 'marketing_tools',
            routeName: 'ClueDetail',
            key: 'ClueDetail',
            params: params as {clueId: number},
          }),
        REPORT_CREATE_BACK: goBack,
      }}
    />
  );
}
