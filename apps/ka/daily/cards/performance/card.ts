import {lazyPage} from '@library/core/navigation';
import type {DailyReportCardDefinition} from '../DailyReportCard';
import {expanded, refreshed} from '../load';
import {performanceFields} from './figures';
import {loadPerformance} from './loadPerformance';
import {renderPerformanceCardHtml} from './performanceHtml';

/** How far a department, or a salesperson, has come towards the target. */
export const performanceCard: DailyReportCardDefinition = {
  placeholder: '可对业绩进度进行分析说明',
  toolBar: {name: '业绩进度', iconName: 'rate', authCode: 'CAN_ADD_PERFORMANCE_CARD'},
  cardContainer: lazyPage(async () => (await import('../containers')).PerformanceCardContainer),
  render: renderPerformanceCardHtml,
  // The figures are always those of yesterday, whatever the report's day.
  fetchData: card =>
    refreshed(card, performanceFields, () =>
      loadPerformance(card['isDoubleMonth'] ?? false, card['dept_id']),
    ),
  fetchTemplateData: ({card_type}, _index, {deptId}) =>
    expanded(async () => {
      const data = await loadPerformance(false, deptId);
      return data && [{card_type, data: {content: [], ...data}}];
    }),
};
