import {
  type BelowQuery,
  channelMetricsApi,
  type ForRoles,
  type Ranking,
  type RankingRow,
  RoleId,
} from '../../api';
import {channelEvents} from '../../events';

/** A ranking lists agents or customers. `below` is what a row opens. */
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
  /** The fields by which the other side's ranking asks for what belongs to a row. */
  below: (row: RankingRow) => BelowQuery;
};

type Line = ForRoles & {
  label: string;
  /** Whether the back end searches names, and sorts what lies below a row. If not, the app does. */
  isSearched: boolean;
} & Readonly<Record<Side, SideOfLine>>;

/** The business lines with a ranking of agents and customers. */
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
