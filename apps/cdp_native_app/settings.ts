import {appSettings} from '@library/common/config';

const crm = 'https://crm.pellumo.example';

/** What is known of customers is the same in tests: only the pre-release looks elsewhere. */
export const settings = appSettings({
  customerSearch: [crm, crm, 'https://crm-ppe.pellumo.example'],
  /** The web pages about one company, shop or user. */
  entityPages: [crm, crm, 'https://crm-ppe.pellumo.example'],
});
