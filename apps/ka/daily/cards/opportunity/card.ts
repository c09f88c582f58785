/*
 * Draws an opportunity card and brings it up to date. A refresh loads details and budgets
 * together, sums them up in the card's own field names and lays the result over the old card
 * through `refreshed`. The drawing reads only the card's data, so the names of stage and status
 * are stored beside their codes.
 */
import {lazyPage} from '@library/core/navigation';
import {writeDate} from '@library/shared/dates';
import {call} from '@library/shared/http';
import {startUp} from '../../../app/startUp';
import {dealTenThousand} from '../../../text/money';
import {cardHtml} from '../cardHtml';
import type {DailyReportCardDefinition} from '../DailyReportCard';
import {type Html, html} from '../html';
import {downIconHtml, rightIconHtml} from '../icons';
import {refreshed} from '../load';
import {NON_DISPLAY_LABEL} from '../values';
import {opportunityApi} from './api';
import {CLICK_EVENT, type OpportunityCardData} from './opportunityCard';

/**
 * Reads the dictionaries at the time of the call, so names that load late are found by the next
 * one. The code is made a string to match the keys, whatever the back end sends.
 */
const labelOf = (field: string, code: string | undefined) =>
  startUp.value.enumMap[field]?.find(({key}) => key === String(code))?.label;

/**
 * An empty string gives NON_DISPLAY_LABEL. An `Html` value is an object and never counts as empty,
 * which is why `stageHtml` brings its own '--'.
 */
const fieldHtml = (label: string, value: Html | string) =>
  html`<div class="pipeline-info-item">
    <span class="field-label">${label}</span>
    <span class="field-value flex1">${value || NON_DISPLAY_LABEL}</span>
  </div>`;

const stageHtml = (name: string | undefined) =>
  html`<span class="card-edit-click-area" id="${CLICK_EVENT.changeOpportunityStage}"
    >${name || '--'}${downIconHtml}</span
  >`;

/**
 * A disabled card shows the stage as plain text, without the id and the arrow that invite a tap.
 */
export function renderOpportunityCardHtml(card: Partial<OpportunityCardData>, {isDisable = false} = {}) {
  // `opportunity_budget_id` holds the amount of money, not an id.
  const {opportunity_name: name, opportunity_stage_name: stage, opportunity_budget_id: budget} = card;
  const {budget_start_date: start, budget_end_date: end} = card;
  return cardHtml(
    {
      title: '商机',
      buttons: html`<div class="card-header-btn" id="${CLICK_EVENT.switchOpportunity}">切换商机</div>`,
      body: html`<div class="pipeline-info-item pipeline-info-name-item">
          ${
            name
              ? html`<span class="pipeline-name" id="${CLICK_EVENT.toOpportunityDetail}">${name}</span>
                  ${rightIconHtml}`
              : NON_DISPLAY_LABEL
          }
        </div>
        ${fieldHtml('商机阶段：', isDisable ? (stage ?? '') : stageHtml(stage))}
        ${fieldHtml('总预算：', dealTenThousand(budget))}
        ${fieldHtml('投放时间：', start && end ? `${writeDate(start)} ~ ${writeDate(end)}` : '')}`,
    },
    isDisable,
  );
}

/**
 * Cleared on each successful refresh, since `loadOpportunity` leaves them out when there are no
 * budgets or periods. Name and stage aren't listed, so they stay if the details come back empty.
 */
const budgetFields = ['opportunity_budget_id', 'budget_start_date', 'budget_end_date'] as const;

/**
 * The opportunity as it is now. Where the names of stages are missing, the card's own stays as long as the stage does.
 */
async function loadOpportunity({
  opportunity_id: opportunityPk,
  opportunity_stage_id: stage,
  opportunity_stage_name: stageName,
}: OpportunityCardData): Promise<Partial<OpportunityCardData>> {
  // If either call fails, both results are dropped: `refreshed` catches the error and the card
  // stays as it was.
  const [data, budgets] = await Promise.all([
    call(opportunityApi.getOpportunityDetail, {opportunityPk}),
    call(opportunityApi.getBudgetListByOpportunityId, {opportunityPk}),
  ]);
  // A cycle may have an amount and no period yet.
  const dated = (budgets ?? []).filter(({startTime, endTime}) => startTime > 0 && endTime > 0);
  // Spreading `false`, 0, `null` or `undefined` adds no fields, so each part appears only when it
  // has data. Budgets of 100 for times 5 to 9, 30 for 3 to 7 and 50 without a period give an
  // amount of 180, a start of 3 and an end of 9.
  return {
    ...(data && {
      opportunity_name: data.name,
      opportunity_stage_id: data.stage,
      opportunity_stage_name:
        labelOf('stage', data.stage) ?? (String(data.stage) === String(stage) ? stageName : undefined),
      opportunity_status_id: data.stageType,
      opportunity_status_name: labelOf('stageType', data.stageType),
    }),
    ...(budgets?.length && {
      opportunity_budget_id: budgets.reduce((sum, {estimatedAmount}) => sum + estimatedAmount, 0),
    }),
    ...(dated.length > 0 && {
      budget_start_date: Math.min(...dated.map(({startTime}) => startTime)),
      budget_end_date: Math.max(...dated.map(({endTime}) => endTime)),
    }),
  };
}

/** One of the writer's opportunities. */
export const opportunityCard: DailyReportCardDefinition = {
  placeholder: '请填写商机跟进情况',
  toolBar: {name: '关联商机', iconName: 'opportunity', authCode: 'CAN_ADD_CUSTOMER_CARD'},
  cardContainer: lazyPage(async () => (await import('../containers')).OpportunityCardContainer),
  render: renderOpportunityCardHtml,
  fetchData: card =>
    refreshed(card, budgetFields, () => loadOpportunity(card as unknown as OpportunityCardData)),
};
