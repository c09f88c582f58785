/*
 * Describes the data of a customer card and decides, by `customer_item_type`, which field holds
 * its name and which words label it. `kindOf` looks the type up in `kinds`, and `nameOf` reads the
 * field that the kind names, so title, cost label and name agree.
 */
import type {Id} from '@library/core/id';
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../../../projects/constants';
import type {CostFigures} from '../cost/figures';
import type {CardPeriodParams} from '../period';

const {CUSTOMER, COMPANY, GROUP} = CUSTOMER_STATISTICS_DIMENSION_VAL;

/** The consumption of a customer, a company or a group. */
export type CustomerCostCardData = CostFigures &
  Partial<CardPeriodParams> & {
    /**
     * Not readonly, as `renderCustomerCardHtml` fills it in where it is missing.
     */
    customer_item_type?: number;
    readonly customer_id?: Id;
    readonly customer_name?: string;
    /** Its brand division. */
    readonly customer_sub_name?: string;
    readonly company_id?: Id;
    readonly company_name?: string;
    readonly group_name?: string;
    readonly customer_status?: number;
    readonly customer_status_desc?: string;
  };

export type AutoAddRequest = CardPeriodParams & {
  /** The rules by which the back end chooses customers: "TOP_COST". */
  auto_add: readonly string[];
  customer_item_type?: number;
};

export type CustomerSearch = CardPeriodParams & {
  keyword: string;
  customer_item_type: number;
  page: number;
  page_size: number;
};

type Kind = {
  /** The field that holds the name. */
  readonly nameField: 'customer_name' | 'company_name' | 'group_name';
  readonly title: string;
  readonly costLabel: string;
};

const customer: Kind = {nameField: 'customer_name', title: '客户', costLabel: '客户消耗'};
const kinds: Readonly<Record<number, Kind>> = {
  [CUSTOMER]: customer,
  [COMPANY]: {nameField: 'company_name', title: '公司', costLabel: '公司消耗'},
  [GROUP]: {nameField: 'group_name', title: '集团', costLabel: '集团消耗'},
};

/**
 * Only `undefined` counts as CUSTOMER. A type that `kinds` lacks, `null` included, still gets a
 * kind: the name comes from `customer_name`, under the title 集团 and the label 消耗.
 */
export const kindOf = (type: number = CUSTOMER): Kind =>
  kinds[type] ?? {...customer, title: '集团', costLabel: '消耗'};

export const nameOf = (card: CustomerCostCardData, type = card.customer_item_type) =>
  card[kindOf(type).nameField];
