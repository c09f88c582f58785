import {appSettings} from '@library/common/config';

/** For agencies. */
export const settings = appSettings({
  /** The agencies' back end. In tests the app talks to its pre-release, which has the figures of production. */
  agencyHost: ['https://agency.pellumo.example', 'https://agency-inner.pellumo.example'],
  /** The ad platform's web pages; one of them offers its app for download. */
  adPlatformPages: 'https://ads.pellumo.example',
  /** The name of the agencies' platform in analytics. */
  agencyAnalyticsApp: 'agency_platform',
  /** Whether the agencies' back end sends rates such as `ctr` in percent: 2.5 for 2.5%, and not 0.025. */
  agencyRatesInPercent: false,
  /** The `metric` by which an account's trend is asked for: costs, conversions, and the cost of one. */
  agencyMetrics: {cost: 'cost', convertCnt: 'convertCnt', convertCost: 'convertCost'},
  /** The field with the searched text, in requests to `/optimize/adv-manage/adv-list/app-search`. */
  agencySearchField: 'keyword',
});
