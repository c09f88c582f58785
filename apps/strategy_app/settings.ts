import {appSettings} from '@library/common/config';

/** For sales. */
export const settings = appSettings({
  /** The path of the page on `customerInsightHost` that shows a strategy by its `id`. */
  sharedStrategyPage: 'strategy',
  /** The web page that shows the office messenger's documents, and its lane before a release. */
  messengerDocumentPages: 'https://web.pellumo.example',
  messengerDocumentPagesLane: '',
  /** The picture of a shared strategy that has none. */
  crmLogo: 'https://cdn.pellumo.example/crm.jpg',
  /** The form in which users tell which strategy they miss. */
  strategyFeedback: 'https://documents.pellumo.example/share/strategies',
  /** The `shareType` of shared strategies, a number. */
  strategyShareType: ['15378', '27909'],
});
