import {appSettings} from '@library/common/config';

const crm = 'https://crm.pellumo.example';

/** For sales. Tests use the customer data of production; only the pre-release has its own. */
export const settings = appSettings({
  /** The search for companies, shops and users. */
  customerSearch: [crm, crm, 'https://crm-ppe.pellumo.example'],
  /** The web pages about one company, shop or user. */
  entityPages: [crm, crm, 'https://crm-ppe.pellumo.example'],
});
