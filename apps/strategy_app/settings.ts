import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** Where readers outside the company see a strategy. */
  customerInsightHost: ['https://insight.pellumo.example', 'https://insight-quenby.pellumo.example'],
  /** The web page that shows the office messenger's documents, and its lane before a release. */
  messengerDocumentPages: 'https://web.pellumo.example',
  messengerDocumentPagesLane: '',
  /** The picture of what is shared without one. */
  crmLogo: 'https://cdn.pellumo.example/crm.jpg',
  /** The form in which users tell which strategy they miss. */
  strategyFeedback: 'https://documents.pellumo.example/share/strategies',
  /** By which shares of strategies are told apart from others. */
  strategyShareType: ['15378', '27909'],
});
