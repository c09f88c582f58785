import {CompanyPage} from '../../components/webPage/CompanyPage';

export const ReportDetail = () => (
  <CompanyPage title="经营报告" path="report/detail" lane="reportDetailLane" header="always" />
);
