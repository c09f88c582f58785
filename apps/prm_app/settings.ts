import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** The channel's back end. The pre-release is a lane of production. */
  channelHost: ['https://channel.pellumo.example', 'https://channel-quenby.pellumo.example'],
  /** Has the page that draws the charts. */
  chartPageHost: ['https://web.pellumo.example', 'https://web-quenby.pellumo.example'],
  channelTestLane: 'quenby_channel',
  channelPreReleaseLane: 'ppe_channel',
});
