import {appSettings} from '@library/common/config';

/** What only this app must be told by whoever installs it. */
export const settings = appSettings({
  /** The back end of all that concerns customers, their reports and their accounts. */
  customerHost: ['https://customer.pellumo.example', 'https://customer-quenby.pellumo.example'],
  /** What a salesperson reads whose customer stands on a list of sanctions. */
  complianceDocument: 'https://web.pellumo.example/compliance',
  /** How to go on after a report was refused: a document in the messenger. */
  refusalGuide: 'https://web.pellumo.example/docs/report-refused',
  /** Which attachments a relation group needs. */
  attachmentGuide: 'https://web.pellumo.example/docs/report-attachments',
  /** All figures of a company, which stands in the address as `company_id`. */
  companyDashboard: 'https://web.pellumo.example/apps/bi/new-dashboard/view',
  /** Which of its views shows the problems that accounts have had. */
  problemView: 'Hq7LmRv2XpN9sKa+Wd4TbY==',
});
