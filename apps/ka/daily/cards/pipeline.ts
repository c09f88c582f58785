import {settings} from '../../settings';
import {cardHtml} from './cardHtml';
import type {DailyReportCardDefinition} from './DailyReportCard';
import {html} from './html';
import {NON_DISPLAY_LABEL} from './values';

/** An opportunity in reports from before there were cards for opportunities. */
type Pipeline = Readonly<Record<string, string | undefined>>;
const fields = settings.pipelineFields;

const fieldHtml = (label: string, value: string | undefined) =>
  html`<div class="pipeline-info-item">
    <span class="field-label">${label}</span>
    <span class="field-value flex1">${value || NON_DISPLAY_LABEL}</span>
  </div>`;

export function renderPipelineCardHtml(card: Pipeline, {isDisable = false} = {}) {
  const name = card[fields.name];
  return cardHtml(
    {
      title: '商机',
      body: html`<div class="pipeline-info-item pipeline-info-name-item">
          ${name ? html`<span class="pipeline-name">${name}</span>` : NON_DISPLAY_LABEL}
        </div>
        ${fieldHtml('客户：', card[fields.customer])}${fieldHtml('商机阶段：', card[fields.stage])}`,
    },
    isDisable,
  );
}

/** Only shown: no tool adds one. */
export const pipeLine: DailyReportCardDefinition = {
  placeholder: '请填写商机跟进总结和跟进计划',
  render: renderPipelineCardHtml,
};
