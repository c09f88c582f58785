import {toDate} from '@library/shared/dates';
import {formatDailyReportCardDate} from '../../../text/days';
import {get2MonthNum} from '../../../text/periods';
import {cardHtml, indexListRender} from '../cardHtml';
import {type Html, html} from '../html';
import {scopeTitle} from '../scopeTitle';
import {moneyCommonRender, NON_DISPLAY_VALUE, percentCommonRender} from '../values';
import type {PerformanceCardData} from './figures';

const noTarget = html`<span class="non-performance non-value">暂未录入</span>`;

function pace(ahead: number | null | undefined): Html {
  if (ahead === undefined || ahead === null) return NON_DISPLAY_VALUE;
  const size = Math.abs(Math.floor(ahead));
  if (ahead > 0) return html`<span style="color: #2BAF3D" class="percent-num">快&nbsp;${size}%</span>`;
  if (ahead < 0) return html`<span style="color: #F44F52" class="percent-num">慢&nbsp;${size}%</span>`;
  return html`<span style="color: #96959D" class="non-value percent-num">持平</span>`;
}

function period({isDoubleMonth, cost_progress_date}: PerformanceCardData): Html {
  const day = cost_progress_date || new Date();
  const months = isDoubleMonth ? `${get2MonthNum(day).join('-')} 双月` : `${toDate(day).getMonth() + 1}月`;
  return html`<span>${months}</span><span>&nbsp;(截至${formatDailyReportCardDate([day, day])})</span>`;
}

export const renderPerformanceCardHtml = (card: PerformanceCardData, {isDisable = false} = {}) =>
  cardHtml(
    {
      title: scopeTitle('业绩进度', card),
      period: period(card),
      body: indexListRender([
        {label: '当前业绩', value: moneyCommonRender(card.cur_cost)},
        {
          label: '目标值',
          value:
            (card.target_cost ?? undefined) === undefined ? noTarget : moneyCommonRender(card.target_cost),
        },
        {label: '完成进度', value: percentCommonRender(card.progress)},
        {label: '对比时间', value: pace(card.comparative_progress)},
      ]),
    },
    isDisable,
  );
