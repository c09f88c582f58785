import {
  type BelowQuery,
  channelMetricsApi,
  type ForRoles,
  type Ranking,
  type RankingRow,
  RoleId,
} from '../../api';
import {channelEvents} from '../../events';

/** Who is listed. Below an agent stand his customers, below a customer his agents. */
export const sides = {
  agent: {
    label: '代理',
    nameKey: 'firstAgentCompanyName',
    title: '代理商名称',
    about: '代理商信息',
    placeholder: '请输入代理商名称',
    reportName: channelEvents.reportAgentNameClick,
    below: 'customer',
  },
  customer: {
    label: '客户',
    nameKey: 'customerName',
    title: '客户名称',
    about: '客户信息',
    placeholder: '请输入客户名称',
    reportName: channelEvents.reportCustomerNameClick,
    below: 'agent',
  },
} as const;
export type Side = keyof typeof sides;

type SideOfLine = {
  ask: Ranking;
  /** What tells the other side's ranking whose rows are wanted. */
  below: (row: RankingRow) => BelowQuery;
};

type Line = ForRoles & {
  label: string;
  /** The back end finds names, and sorts what lies below a row; otherwise that is done here. */
  isSearched: boolean;
} & Readonly<Record<Side, SideOfLine>>;

/** The lines of business that agents and customers are ranked in. */
export const lines = {
  ad: {
    label: '广告',
    canSeeRoleIds: [RoleId.channelSales, RoleId.channelSalesLeader, RoleId.channelOther],
    isSearched: false,
    agent: {
      ask: channelMetricsApi.getPerformanceAgent,
      below: ({firstAgentCompanyId}) => ({firstAgentCompanyId}),
    },
    customer: {ask: channelMetricsApi.getPerformanceCustomer, below: ({customerId}) => ({customerId})},
  },
  corrib: {
    label: 'Corrib',
    canSeeRoleIds: [RoleId.corribSales, RoleId.corribSalesLeader],
    isSearched: true,
    agent: {
      ask: channelMetricsApi.getPerformanceAgentCorrib,
      below: ({firstAgentCompanyName}) => ({agentCustomerName: firstAgentCompanyName}),
    },
    customer: {
      ask: channelMetricsApi.getPerformanceCustomerCorrib,
      below: ({customerName}) => ({customerName}),
    },
  },
} satisfies Record<string, Line>;
export type LineName = keyof typeof lines;
