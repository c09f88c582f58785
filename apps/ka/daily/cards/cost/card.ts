/*
 * Defines how the cost card is offered in the toolbar, drawn, refreshed and created from a
 * template. Both loading paths call the same cost endpoint, one with the scope stored in an
 * existing card and the other with the scope the template is filled for.
 */
import {lazyPage} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {dailyReportApi} from '../../api';
import {cardHtml} from '../cardHtml';
import type {DailyReportCardDefinition} from '../DailyReportCard';
import {expanded, refreshed} from '../load';
import {periodOf} from '../period';
import {scopeTitle} from '../scopeTitle';
import {costIndexes, costPeriodText} from './costHtml';
import {type CostCardData, costFields} from './figures';

export const renderConsumeCardHtml = (card: CostCardData, {isDisable = false} = {}) =>
  cardHtml(
    {
      title: scopeTitle('消耗统计', card),
      period: costPeriodText(card),
      body: costIndexes(card, ['当前值', '上周期值']),
    },
    isDisable,
  );

/** The consumption of a department or a salesperson. */
export const costCard: DailyReportCardDefinition = {
  placeholder: '可对消耗波动原因进行分析说明',
  toolBar: {name: '消耗统计', iconName: 'money', authCode: 'CAN_ADD_CONSUME_CARD'},
  cardContainer: lazyPage(async () => (await import('../containers')).CostCardContainer),
  render: renderConsumeCardHtml,
  // The period and department come from the card itself, and `costFields` names the fields that
  // belong to that period's figures.
  fetchData: card =>
    refreshed(card, costFields, () =>
      call(dailyReportApi.getCostCardData, {...periodOf(card), dept_id: card['dept_id']}),
    ),
  fetchTemplateData: ({card_type}, _index, {date, deptId: dept_id}) =>
    expanded(async () => {
      const data = await call(dailyReportApi.getCostCardData, {...date, dept_id});
      // Order matters here: `dept_id` and the dates come last, so the requested scope overrides
      // equal fields of the response. An empty response yields no card.
      return data && [{card_type, data: {content: [], ...data, dept_id, ...date}}];
    }),
};
