import {appSettings} from '@library/common/config';

/** For sales. */
export const settings = appSettings({
  /** The back end for customers, their reports and their accounts. */
  customerHost: ['https://customer.pellumo.example', 'https://customer-quenby.pellumo.example'],
  /** The explanation for salespeople whose customer is on a list of sanctions. */
  complianceDocument: 'https://web.pellumo.example/compliance',
  /** The `code` with which the back end refuses a customer whom sanctions or export controls forbid. */
  sanctionsCode: 7080,
  /** The guide for refused reports, a document in the messenger. */
  refusalGuide: 'https://web.pellumo.example/docs/report-refused',
  /** The guide to a relation group's attachments. */
  attachmentGuide: 'https://web.pellumo.example/docs/report-attachments',
  /** The dashboard of a company, which the address names as `company_id`. */
  companyDashboard: 'https://web.pellumo.example/apps/bi/new-dashboard/view',
  /** That dashboard's view of problems with accounts: its `v` in the address. */
  problemView: 'Hq7LmRv2XpN9sKa+Wd4TbY==',
});
