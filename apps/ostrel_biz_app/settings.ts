import {appSettings} from '@library/common/config';

/** For sales. */
export const settings = appSettings({
  /** The host of pages with a company's full data. */
  customerDataHost: [
    'https://data.pellumo.example',
    'https://data-quenby.pellumo.example',
    'https://data-ppe.pellumo.example',
  ],
  /** The host of pages about a department's metrics. */
  performancePages: 'https://performance.pellumo.example',
  /** For the page on kinds of advertising, the `p_type_code` and the `type_code` of two that are predicted. */
  brandSendType: 'brand,brand_order',
  corribSendType: 'brand,corrib_order',
  /** The codes by which the home page's configuration names the cards 预警指标 and 事件导航. */
  salesCards: {warningIndex: 'warningIndex', eventNavigation: 'eventNavigation'},
  /** In requests for rankings, the `type` of their rows, and the `order` for the largest and the smallest first. */
  rankingTypes: {department: 1, sales: 2, customer: 3, company: 4},
  rankingOrders: {descend: 1, ascend: 2},
  /** How a figure of the management board is written: its `display_pattern_code`. All others are plain numbers. */
  displayPatterns: {money: 1, percent: 3, change: 4},
});
