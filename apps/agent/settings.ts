import {appSettings} from '@library/common/config';

/** What only this app must be told by whoever installs it. */
export const settings = appSettings({
  /** The agencies' back end. The app in test talks to its pre-release, over the figures of production. */
  agencyHost: ['https://agency.pellumo.example', 'https://agency-inner.pellumo.example'],
  /** The ad platform's web pages, with the one from which its app is downloaded. */
  adPlatformPages: 'https://ads.pellumo.example',
  /** What analytics calls the agencies' platform. */
  agencyAnalyticsApp: 'agency_platform',
});
