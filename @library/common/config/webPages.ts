import {appSettings} from './appSettings';

// Settings of single apps that name hosts of the maker. They stand here because their pages can be opened before the
// app, from a link or a message.

/** For sales: hosts that get the session. */
export const pagesWithSession = appSettings({
  /** The analytics system, whose pages describe activities. */
  activityGraphHost: ['https://graph.pellumo.example', 'https://graph-quenby.pellumo.example'],
  /** The start of addresses of web pages about projects. */
  projectPages: [
    'https://web.pellumo.example/apps/specific/h5',
    'https://web-quenby.pellumo.example/apps/specific/h5',
  ],
  /** The start of addresses of web pages about sales, which the sales system serves. */
  salesPages: [
    'https://crm.pellumo.example/apps/brand_h5',
    'https://business-quenby.pellumo.example/apps/brand_h5',
  ],
});

/** For local services: hosts that get the session. */
export const localPagesWithSession = appSettings({
  /** The address of the local services' web pages. */
  localServicesPages: ['https://life.pellumo.example', 'https://life-quenby.pellumo.example'],
  /**
   * The hosts that may get the session as a cookie, separated by commas. If it is empty, only the host of these pages
   * may.
   */
  trustedWebHosts: '',
  /** The sales back end of local services, which has pictures, too. */
  localSalesHost: ['https://local-sales.pellumo.example', 'https://local-sales-quenby.pellumo.example'],
});

/** For sales: web pages that customers open, too. They never get the session. */
export const pagesWithoutSession = appSettings({
  /** The host of shared strategies and of activities with rewards. */
  customerInsightHost: ['https://insight.pellumo.example', 'https://insight-quenby.pellumo.example'],
});
