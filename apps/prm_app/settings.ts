import {appSettings} from '@library/common/config';

/** For the channel business. */
export const settings = appSettings({
  /** The channel's back end. The pre-release is a lane of production. */
  channelHost: ['https://channel.pellumo.example', 'https://channel-quenby.pellumo.example'],
  /** The host of the page that draws charts. */
  chartPageHost: ['https://web.pellumo.example', 'https://web-quenby.pellumo.example'],
  /** The host of the pages of courses and complaints. */
  channelPagesHost: 'https://channel.pellumo.example',
  /** The company's BI service, and its board of native advertising: its `v` in the address. */
  boardHost: 'https://web.pellumo.example',
  nativeAdBoard: 'Vr5Kq2WmXe8NbT4cHs7JpL==',
  /** The lanes of the channel's back end that are tried before a release. */
  channelTestLane: 'quenby_channel',
  channelPreReleaseLane: 'ppe_channel',
  /** Whether lists in a query come as `id=1&id=2`, and not as JSON. */
  channelRepeatsLists: false,
  /** The codes by which the home page's configuration names the channel's filter bar, and these of its cards. */
  channelCards: {
    filterBar: 'channel_filter_bar',
    nativeAdCost: 'native_ad_cost',
    frameAmount: 'frame_amount',
    studyScore: 'study_score',
    selfOperationCost: 'self_operation_cost',
    complaintTicket: 'complaint_ticket',
    smbTrend: 'smb_trend',
    performanceTask: 'performance_task',
    brandPerformance: 'brand_performance',
    goodsCost: 'goods_cost',
    mcnPerformance: 'mcn_performance',
  },
});
