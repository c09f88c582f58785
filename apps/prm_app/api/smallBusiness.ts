/*
 * Binds the requests on small customers to their paths and fits some of them to what the pages
 * expect. One wrapper renames a query field, `trends` passes its answers through `listOf`, and
 * `searchCompany` turns companies into options for a picker. The other operations are plain
 * endpoints.
 */
import {listOf} from '@library/shared/http';
import type {Option, OptionValue} from '@library/shared/pickers';
import {type Endpoint, endpoint} from './client';
import type {Figures, PeriodQuery} from './consumption';
import type {List, Scope} from './endpoints';

/** The steps by which agents win customers who advertise by themselves, with the number of customers at each. */
export type Connection = Figures<'callCnt' | 'callSuccessCnt' | 'sendMessageCnt' | 'authCnt'>;

export const showTypes = [
  {value: 'AGENT_COMPANY', label: '代理商公司'},
  {value: 'OWNER', label: '优化师'},
] as const satisfies readonly Option<string>[];
export type ShowType = (typeof showTypes)[number]['value'];

export type ConnectionRow = Connection & {name?: string | null};

/** A figure of a period, and its change against the one before. */
export type Compared = Figures<'value' | 'ratio'>;
export type TrendDay = {date: string; value?: number | null};
/**
 * One line of a chart: its days are in the `List` part, and the name may be missing.
 */
export type NamedTrend = {name?: string | null} & List<TrendDay>;

const getDetail = endpoint<Scope & {showType: ShowType}, List<ConnectionRow>>(
  '/appMetrics/smb/self-customer-connection/detail',
  'SELF_CUSTOMER_CONNECTION_DETAIL',
);
/**
 * Takes the choice as `dimension` and sends it as `showType`: `{dimension: 'OWNER'}` goes out as
 * `{showType: 'OWNER'}` beside the scope. `dimension` itself is taken out and not sent.
 */
const getSmbSelfCustomerConnectionDetail: Endpoint<Scope & {dimension: ShowType}, List<ConnectionRow>> = (
  {dimension, ...scope},
  options,
) => getDetail({...scope, showType: dimension}, options);

export type AgentCompany = {agentCompanyId: OptionValue; agentCompanyName: string};
/**
 * The one endpoint here without a card name. It takes no scope either, so the search isn't
 * narrowed by the chosen department or period.
 */
const findCompanies = endpoint<{agentCompanyName: string}, readonly AgentCompany[]>(
  '/appMetrics/company/list',
);

/** Gives a line for each name, and no line if there are none. */
function trends(path: string, cardCategory: string): Endpoint<PeriodQuery, readonly NamedTrend[]> {
  // Made once, when `trends` is called as the module loads; each later query uses the same `ask`.
  const ask = endpoint<PeriodQuery, readonly NamedTrend[]>(path, cardCategory);
  return async (query, options) => listOf<NamedTrend>(await ask(query, options));
}

export const smallBusinessApi = {
  getSmbSelfCustomerConnectionFunnel: endpoint<Scope & {agentCompanyIds: readonly OptionValue[]}, Connection>(
    '/appMetrics/smb/self-customer-connection/funnel',
    'SELF_CUSTOMER_CONNECTION_FUNNEL',
  ),
  getSmbSelfCustomerConnectionDetail,
  // Takes a bare text and no request options, unlike the endpoints around it. The company's id
  // becomes the option's value, so what a picker gives back can go into `agentCompanyIds` of the
  // funnel query.
  searchCompany: async (agentCompanyName: string): Promise<readonly Option[]> => {
    const companies = await findCompanies({agentCompanyName});
    return listOf<AgentCompany>(companies).map(company => ({
      value: company.agentCompanyId,
      label: company.agentCompanyName,
    }));
  },
  getSmbActiveCustomer: endpoint<PeriodQuery, Compared>('/appMetrics/smb/active-customer', 'ACTIVE_CUSTOMER'),
  getSmbActiveCustomerTrend: trends('/appMetrics/smb/active-customer/trend', 'ACTIVE_CUSTOMER_TREND'),
  getSmbEshopCost: endpoint<PeriodQuery, Compared>('/appMetrics/smb/eshop-cost', 'ESHOP_COST_PERFORMANCE'),
  getSmbEshopCostTrend: trends('/appMetrics/smb/eshop-cost/trend', 'ESHOP_COST_TREND_PERFORMANCE'),
};
