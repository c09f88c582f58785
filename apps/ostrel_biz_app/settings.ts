import {appSettings} from '@library/common/config';

/** What only this app must be told by whoever installs it. */
export const settings = appSettings({
  /** The pages with all that is known of a company. */
  customerDataHost: [
    'https://data.pellumo.example',
    'https://data-quenby.pellumo.example',
    'https://data-ppe.pellumo.example',
  ],
  /** The pages about a department's metrics: one of the maker's web hosts. */
  performancePages: 'https://performance.pellumo.example',
  /** The two codes by which the page on kinds of advertising knows what is predicted: its kind, and the one above. */
  brandSendType: 'brand,brand_order',
  corribSendType: 'brand,corrib_order',
  /** Where the addresses of the pictures of ad cases begin. */
  caseImages: 'https://image.pellumo.example/origin/',
});
