import {
  type CardType,
  DAILY_REPORT_PROBLEMS_LIST,
  type DataCardType,
  type ProblemCardType,
} from '../model/cardTypes';
import {costCard} from './cost/card';
import {customerCard} from './customer/card';
import {DailyReportCard, type DailyReportCardDefinition} from './DailyReportCard';
import {opportunityCard} from './opportunity/card';
import {performanceCard} from './performance/card';
import {pipeLine} from './pipeline';
import {optionCard, problemCard} from './problem';
import {projectCard} from './project/card';
import {warningCard} from './warning/card';

/** In the order of the menu "添加数据", unless the user's rights give another one. */
const definitions = {
  abnormal_warning: warningCard,
  cost: costCard,
  customer: customerCard,
  opportunity: opportunityCard,
  performance_progress: performanceCard,
  pipeline: pipeLine,
  problem: problemCard,
  ...(Object.fromEntries(
    DAILY_REPORT_PROBLEMS_LIST.map(option => [option.key, optionCard(option)]),
  ) as Record<Exclude<ProblemCardType, 'problem'>, DailyReportCardDefinition>),
  project: projectCard,
} satisfies Record<DataCardType | ProblemCardType, DailyReportCardDefinition>;

for (const [type, definition] of Object.entries(definitions)) {
  // oxlint-disable-next-line no-new -- making a card makes it known
  new DailyReportCard(type as CardType, definition);
}

export {DailyReportCard};
