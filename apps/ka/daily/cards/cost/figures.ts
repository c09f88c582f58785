import {settings} from '../../../settings';
import type {DeptNames} from '../scopeTitle';
import type {CardPeriodParams} from '../period';

/** `REAL_TIME`: the cost is still growing; `PERFORMANCE`: as it counts for the salespeople's targets. */
export const COST_TAG = settings.costTags;
export const CUSTOMER_TAG = settings.customerCostTags;

/** The texts of a customer's tags. */
export const CUSTOMER_TAG_MAP: Readonly<Record<string, {readonly desc?: string}>> = Object.fromEntries(
  settings.customerTags.map(([tag, desc]) => [tag, {desc}]),
);

type Figure = number | null;

/** The costs of a period, and of the one before. */
export type CostFigures = {
  readonly this_period_cost?: Figure;
  readonly last_period_cost?: Figure;
  readonly cost_diff?: Figure;
  /** In percent. */
  readonly cost_rate?: Figure;
  readonly cost_tag?: string | null;
  /** `CUSTOMER_TAG`s; older cards have their `cost_tag` among them. */
  readonly tag?: readonly string[] | null;
  /** The time up to which the figures are known, while they still grow. */
  readonly cost_produce_time?: string | null;
};

/** The fields that hold for the card's period only. */
export const costFields = [
  'this_period_cost',
  'last_period_cost',
  'cost_diff',
  'cost_rate',
  'cost_tag',
  'cost_produce_time',
] as const satisfies readonly (keyof CostFigures)[];

type DeptScope = {readonly dept_id?: number | string};
export type CostRequest = CardPeriodParams & DeptScope;
export type DeptCost = CostFigures & DeptNames;
export type CostCardData = Partial<CardPeriodParams> & DeptScope & DeptCost;
