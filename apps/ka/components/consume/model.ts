import type {Id} from '@library/core/id';
import type {DeptNode} from '@library/shared/org';
import type {AuthCodeItem, SaleEmployee} from '../../app/user';
import type {ConsumeListRequest, SaleListItem} from './api';

/** The code of the business lines whose companies are ranked by their value. */
export const BIG_FIVE = 'BIG_FIVE';

/** What has to be known of the user before any list can be loaded. */
export type ConsumeBaseInfo = {
  readonly isLeader: boolean;
  /** The signed-in user. */
  readonly userInfo?: SaleEmployee;
  /** The employee whose customers the lists show. */
  readonly authEmployee?: SaleEmployee;
  readonly authCodes: readonly AuthCodeItem[];
  /** The departments whose figures a leader may see. */
  readonly departmentData: readonly DeptNode[];
  readonly industryTree: readonly DeptNode[];
};

export const initialBaseInfo: ConsumeBaseInfo = {
  isLeader: false,
  authCodes: [],
  departmentData: [],
  industryTree: [],
};

/** The state that all lists on the host's customer pages share, in the host's own store. */
export type CustomerPageStore = {
  readonly loaded?: boolean;
  readonly baseInfo?: ConsumeBaseInfo;
  /** The way to the chosen department, and the names that make up its title. */
  readonly idList?: readonly Id[];
  readonly nameList?: readonly string[];
};

export type SharedStore = {
  store: CustomerPageStore;
  updateStore: (change: CustomerPageStore) => void;
};

/** The scope of a list: a leader's department, or a salesperson. */
export type Scope = {
  readonly dept_id?: Id;
  readonly sales_id?: Id;
  readonly isLeader: boolean;
  readonly business_line: readonly string[];
  readonly industryTree: readonly DeptNode[];
  /** When the figures were asked for: a new time loads them again. */
  readonly currentTime: number;
};

export const CompanyStatusEnum = {Error: 1, Warming: 2, Normal: 3} as const;
/** `Zero`: nothing is left; `Lack`: the balance won't last a week. */
export const BalanceStatusEnum = {Zero: 1, Lack: 2} as const;

/** The filters by their names in the request, which takes only the ids of the salespeople. */
export type ConsumeFilterValue = Readonly<
  Required<Pick<ConsumeListRequest, 'company_status' | 'balance_status' | 'industry'>> &
    Pick<ConsumeListRequest, 'is_tail' | 'keyword'> & {query_sales_ids: readonly SaleListItem[]}
>;

export const initialValue: ConsumeFilterValue = {
  company_status: [],
  balance_status: [],
  query_sales_ids: [],
  industry: [],
};
