import {CompanyPage, useOpens} from '../../components/webPage/CompanyPage';
import {useWaysOut} from '../../components/webPage/waysOut';

/** The page on which a report on a company is written. */
export function Report() {
  const opens = useOpens();
  const {goBack} = useWaysOut();
  return (
    <CompanyPage
      title="经营报告"
      path="report"
      lane="reportLane"
      messages={{
        JUMP_2_REPORT_DETAIL: opens('ReportDetail'),
        JUMP_2_REPORT_HISTORY: opens('ReportHistory'),
        REPORT_CREATE_BACK: goBack,
      }}
    />
  );
}
