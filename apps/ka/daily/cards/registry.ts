import {settings} from '../../settings';
import {DAILY_REPORT_PROBLEMS_LIST} from '../model/cardTypes';
import {costCard} from './cost/card';
import {customerCard} from './customer/card';
import {DailyReportCard, type DailyReportCardDefinition} from './DailyReportCard';
import {opportunityCard} from './opportunity/card';
import {performanceCard} from './performance/card';
import {pipeLine} from './pipeline';
import {optionCard, problemCard} from './problem';
import {projectCard} from './project/card';
import {warningCard} from './warning/card';

const {reportCards: types} = settings;

/** In the order of the menu "添加数据", unless the user's rights give another one. */
const definitions: readonly (readonly [type: string, definition: DailyReportCardDefinition])[] = [
  [types.ABNORMAL_WARNING, warningCard],
  [types.COST, costCard],
  [types.CUSTOMER, customerCard],
  [types.OPPORTUNITY, opportunityCard],
  [types.PERFORMANCE_PROGRESS, performanceCard],
  [types.PIPELINE, pipeLine],
  [types.PROBLEM, problemCard],
  ...DAILY_REPORT_PROBLEMS_LIST.map(option => [option.key, optionCard(option)] as const),
  [types.PROJECT, projectCard],
];

// Making a card makes it known.
// oxlint-disable-next-line no-new
for (const [type, definition] of definitions) new DailyReportCard(type, definition);

export {DailyReportCard};
