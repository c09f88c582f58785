import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** Where the planning system's test version runs. */
  planningTestLane: '',
  /** The web pages that customers see, too: those of incentive activities. */
  customerInsightHost: ['https://insight.pellumo.example', 'https://insight-quenby.pellumo.example'],
  /** The office messenger's documents, which open in it. */
  messengerDocumentsHost: 'https://documents.pellumo.example',
});
