import {call, type PickedFile} from '@library/shared/http';
import {saleInfo} from '@library/shared/services/sales';
import {gateway} from './backends';
import type {CustomerId} from './customers';

export const saleApi = {getUserInfo: saleInfo(gateway)};

type Uploaded = {brume_id?: string};
export type LicenseInfo = {name?: string; type?: number | string; code?: string};

export const uploadApi = {
  uploadFile: gateway.operation<{file: PickedFile}, Uploaded>('/common/file/upload/', {body: 'files'}),
  /** Stores a business licence and reads its text. */
  uploadBizLicense: gateway.operation<{file: PickedFile}, Uploaded & {license_info?: LicenseInfo}>(
    '/common/biz_license/upload/',
    {body: 'files'},
  ),
};

export type CostRow = {
  biz_line?: number;
  biz_line_name?: string;
  sell_cost?: number;
  balance?: number;
  /** The change from the same hours of yesterday, in percent. */
  ratio?: number | null;
};
/** Figures under the names that the tables of rows use. */
export type CostFigures = Readonly<
  Partial<
    Record<
      | 'today_sell_cost'
      | 'today_sell_brand_cost'
      | 'today_sell_bid_cost'
      | 'today_sell_short_video_cost'
      | 'today_sell_live_cost'
      | 'today_sell_xiaodian_cost'
      | 'cost_ratio'
      | 'brand_cost_ratio'
      | 'bid_cost_ratio'
      | 'short_video_cost_ratio'
      | 'live_cost_ratio'
      | 'xiaodian_cost_ratio'
      | 'yesterday_sell_cost'
      | 'yesterday_sell_brand_cost'
      | 'yesterday_sell_bid_cost'
      | 'yesterday_sell_short_video_cost'
      | 'yesterday_sell_live_cost'
      | 'yesterday_sell_xiaodian_cost'
      | 'sell_cost_diff'
      | 'balance'
      | 'valid_balance'
      | 'cash_balance'
      | 'grant_balance'
      | 'non_grant_balance',
      number | null
    >
  >
>;
export type AccountCostRecord = CostFigures & {
  account_id: number | string;
  account_name?: string;
  account_status_name?: string;
  create_time?: string;
};
export type AccountQuery = {
  customer_id: CustomerId;
  /** Asks for the accounts of one line, or for one account by its id. */
  biz_line?: number;
  account_id?: string;
  with_summary: boolean;
  is_active: boolean;
  page: number;
  page_size: number;
};

export const costApi = {
  getCustomerAccountCost: gateway.operation<
    {customer_id: CustomerId},
    {summary?: CostRow; details?: readonly CostRow[]}
  >('/customer/cost/summary/'),
  getCustomerAccountDetailCost: gateway.operation<
    AccountQuery,
    {
      total?: number;
      summary?: CostFigures;
      details?: readonly AccountCostRecord[];
      biz_line?: number;
      biz_line_name?: string;
    }
  >('/customer/account/cost/details/'),
  getCustomerActiveAccountCount: gateway.operation<
    {customer_id: CustomerId; biz_line: number},
    {active_account_type?: number}
  >('/customer/active_account/count/'),
};

/** The accounts of a customer in one business line. Stands ready: no page asks for them yet. */
export const accountList = (query: object) =>
  call(gateway.operation('/customer/detail/account/list/'), query);
