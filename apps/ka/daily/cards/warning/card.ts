/*
 * Defines the warning card of a daily report: its toolbar button, its picker, which is loaded
 * lazily, its HTML and the cards fetched for a template. Names, periods and figures go through the
 * same helpers as the picker's rows, so both split "1.2亿元" alike.
 */
import {lazyPage} from '@library/core/navigation';
import {call, listOf} from '@library/shared/http';
import {dailyReportApi} from '../../api';
import {cardHtml, indexListRender} from '../cardHtml';
import type {DailyReportCardDefinition} from '../DailyReportCard';
import {html} from '../html';
import {NON_DISPLAY_LABEL, NON_DISPLAY_VALUE} from '../values';
import {splitUnit, type WarnIndexRecord, warnPeriod} from './warnIndex';

/**
 * A missing value, or one that is nothing but a unit, gives NON_DISPLAY_VALUE. A value of 0 is
 * shown, since splitUnit returns the text "0", which is truthy.
 */
function figureHtml(value: unknown) {
  const [number, unit] = splitUnit(value);
  if (!number) return NON_DISPLAY_VALUE;
  return html`<span class="card-money-num">${number}</span><span class="card-money-unit">${unit}</span>`;
}

/**
 * Takes an incomplete record: without indexName the label is NON_DISPLAY_LABEL, and without
 * formInfo the list is built from no items.
 */
export const renderAbnormalWarningHtml = (warning: Partial<WarnIndexRecord>, {isDisable = false} = {}) =>
  cardHtml(
    {
      title: '预警指标',
      body: html`<div class="pipeline-info-item pipeline-info-name-item">
          ${warning.indexName ? html`<span class="pipeline-name--default">${warning.indexName}</span>` : NON_DISPLAY_LABEL}
          <span class="card-title-extra">${warnPeriod(warning)}</span>
        </div>
        ${indexListRender(
          (warning.formInfo ?? []).map(({name, value}) => ({label: name, value: figureHtml(value)})),
        )}
        ${warning.warnMsg && html`<div class="card-warning">${warning.warnMsg}</div>`}`,
    },
    isDisable,
  );

/** An index that the writer has to explain. */
export const warningCard: DailyReportCardDefinition = {
  placeholder: '请说明指标异常原因',
  toolBar: {name: '预警指标', iconName: 'tip', authCode: 'CAN_ADD_WARNING_CARD'},
  cardContainer: lazyPage(async () => (await import('../containers')).WarningCardContainer),
  render: renderAbnormalWarningHtml,
  async fetchTemplateData({card_type}, _index, {reportDate: dailyReportDate}) {
    // A failure shows no message: the section is the same as on a day without warnings.
    const warnings = await call(dailyReportApi.getWarnIndexList, {dailyReportDate}).catch(() => undefined);
    // Makes one card of each warning, with the card_type that came in. The spread stands last, so
    // a content field in the loaded warning would win over the empty array.
    return listOf<WarnIndexRecord>(warnings).map(warning => ({
      card_type,
      data: {content: [], ...warning},
    }));
  },
};
