import type {ConsumeCompanyRow, ConsumeType, SaleListItem} from '../../api/consume';

type Id = number | string;
export type Option = {readonly value: Id; readonly label: string; readonly children?: readonly Option[]};

/** Whose consumption a list shows: a leader's department, or a salesperson. */
export type Scope = {
  readonly dept_id?: Id;
  readonly sales_id?: Id;
  readonly isLeader: boolean;
  readonly business_line: readonly string[];
  readonly industryTree: readonly Option[];
  /** When the figures were asked for: who sets it anew asks again. */
  readonly currentTime: string;
};

export type ConsumeFilterValue = {
  readonly company_status: readonly number[];
  readonly balance_status: readonly number[];
  readonly is_tail?: true;
  readonly query_sales_ids: readonly SaleListItem[];
  /** The path of codes. */
  readonly industry: readonly Id[];
  readonly keyword?: string;
};

export type ConsumeRowsQuery = {
  type: ConsumeType;
  scope: Scope;
  filters: ConsumeFilterValue;
  /** Only this group's companies. */
  group_name?: string;
};

/** The rows of a list, as cards, tables and drawers draw them. */
export type ConsumeRows = {
  /** "waiting": nobody knows yet whose figures to ask for. */
  readonly phase: 'waiting' | 'loading' | 'ready' | 'failed';
  readonly items: readonly ConsumeCompanyRow[];
  readonly total: number;
  readonly sort: {readonly key: string; readonly order?: 1 | 2};
  /** Whether it brought rows and more remain; rejects when the page has failed. */
  more(): Promise<boolean>;
  sortBy(key: string, order?: 1 | 2): void;
  retry(): void;
};
