import {channelMetricsApi, type ConnectionRow, type ShowType, showTypes} from '../../api';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const FIGURES = 248;
const LEAST_NAME = 88;
const {plain} = figureColumns<ConnectionRow>();

/** The progress of agents, and of their salespeople, with customers who advertise by themselves. */
export const SmbCommunicationDetail = detailPage({
  title: '自助客户建联明细',
  code: 'smb_communication_detail',
  readFilters: () => ({}),
  dimensions: () => showTypes as readonly {value: ShowType; label: string}[],
  hasRefresh: true,
  request: channelMetricsApi.getSmbSelfCustomerConnectionDetail,
  rows: ({list}) => list,
  nameOf: ({name}) => name,
  nameTitle: ({dimension}) => showTypes.find(({value}) => value === dimension)?.label ?? '',
  nameWidth: ({width}) => Math.max(width - FIGURES, LEAST_NAME),
  columns: () => [
    plain(['拨打客户', 60], 'callCnt'),
    plain(['接通客户', 60], 'callSuccessCnt'),
    plain(['发送短信', 60], 'sendMessageCnt'),
    plain(['获得授权', 68], 'authCnt'),
  ],
});
