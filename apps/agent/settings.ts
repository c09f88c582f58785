import {appSettings} from '@library/common/config';

/** Settings that only this app needs. */
export const settings = appSettings({
  /** The agencies' back end. In tests the app talks to its pre-release, which has the figures of production. */
  agencyHost: ['https://agency.pellumo.example', 'https://agency-inner.pellumo.example'],
  /** The ad platform's web pages; one of them offers its app for download. */
  adPlatformPages: 'https://ads.pellumo.example',
  /** The name of the agencies' platform in analytics. */
  agencyAnalyticsApp: 'agency_platform',
});
