/*
 * Describes what an opportunity card stores and translates a row of the opportunity list into it.
 * `fields` pairs the list's names with the card's, and `transformNewOpportunity` copies the pairs
 * it finds. `CLICK_EVENT` is shared by the HTML, which uses the values as element ids, and by the
 * container, which listens for them.
 */
import type {Id} from '@library/core/id';

/** An opportunity on a card. */
export type OpportunityCardData = {
  /**
   * The one field that must be there: refreshing and changing the stage both send it.
   */
  readonly opportunity_id: Id;
  readonly opportunity_name?: string;
  /**
   * The code of the stage, a key of the `stage` dictionary.
   */
  readonly opportunity_stage_id?: string;
  readonly opportunity_stage_name?: string;
  /**
   * Filled from the opportunity's `stageType`.
   */
  readonly opportunity_status_id?: string;
  readonly opportunity_status_name?: string;
  readonly opportunity_source_id?: string;
  readonly opportunity_source_name?: string;
  readonly have_read_auth?: boolean;
  readonly have_write_auth?: boolean;
  readonly have_owner_auth?: boolean;
  /**
   * After a refresh, the earliest start and the latest end among the budgets that have a period.
   */
  readonly budget_start_date?: Id;
  readonly budget_end_date?: Id;
  /** The budget itself, in yuan. */
  readonly opportunity_budget_id?: Id;
  readonly opportunity_budget_name?: string;
  readonly work_set_id?: Id;
  readonly work_set_name?: string;
  readonly account_id?: Id;
  readonly account_name?: string;
};

/**
 * Keys missing here are dropped, so a new card field needs an entry. {opportunityPk: 7, budget:
 * 500, other: 1} becomes {opportunity_id: 7, opportunity_budget_id: 500}.
 */
const fields = {
  opportunityPk: 'opportunity_id',
  opportunityName: 'opportunity_name',
  stage: 'opportunity_stage_id',
  stageName: 'opportunity_stage_name',
  stageType: 'opportunity_status_id',
  stageTypeName: 'opportunity_status_name',
  source: 'opportunity_source_id',
  sourceName: 'opportunity_source_name',
  haveReadAuth: 'have_read_auth',
  haveWriteAuth: 'have_write_auth',
  budgetStartTime: 'budget_start_date',
  budgetEndTime: 'budget_end_date',
  budget: 'opportunity_budget_id',
  workSetPk: 'work_set_id',
  workSetName: 'work_set_name',
  haveOwnerAuth: 'have_owner_auth',
  budgetName: 'opportunity_budget_name',
  accountId: 'account_id',
  accountName: 'account_name',
} satisfies Record<string, keyof OpportunityCardData>;

/** The fields that a card keeps of a row of the opportunity list, under the card's own names. */
export const transformNewOpportunity = (row: object): OpportunityCardData =>
  Object.fromEntries(
    Object.entries(row).flatMap(([key, value]) =>
      Object.hasOwn(fields, key) ? [[fields[key as keyof typeof fields], value]] : [],
    ),
  ) as OpportunityCardData;

/** The ids of the parts of a card that can be tapped. */
export const CLICK_EVENT = {
  switchOpportunity: 'switchOpportunity',
  changeOpportunityStage: 'changeOpportunityStage',
  toOpportunityDetail: 'toOpportunityDetail',
} as const;
