import {
  type CardType,
  DAILY_REPORT_PROBLEMS_LIST,
  type DataCardType,
  type ProblemCardType,
} from '../model/cardTypes';
import {DailyReportCard, type DailyReportCardDefinition} from './DailyReportCard';
import {optionCard, problemCard} from './problem';

/** In this order the menu "添加数据" offers them, where the user's rights don't say another one. */
const definitions = {
  abnormal_warning: {placeholder: '请说明指标异常原因'},
  cost: {placeholder: '可对消耗波动原因进行分析说明'},
  customer: {placeholder: '可填写客户跟进情况或后续跟进计划'},
  opportunity: {placeholder: '请填写商机跟进情况'},
  performance_progress: {placeholder: '可对业绩进度进行分析说明'},
  pipeline: {placeholder: '请填写商机跟进总结和跟进计划'},
  problem: problemCard,
  ...(Object.fromEntries(
    DAILY_REPORT_PROBLEMS_LIST.map(option => [option.key, optionCard(option)]),
  ) as Record<Exclude<ProblemCardType, 'problem'>, DailyReportCardDefinition>),
  project: {placeholder: '请填写项目中相关客户跟进进度'},
} satisfies Record<DataCardType | ProblemCardType, DailyReportCardDefinition>;

for (const [type, definition] of Object.entries(definitions)) {
  // oxlint-disable-next-line no-new -- making a card makes it known
  new DailyReportCard(type as CardType, definition);
}

export {DailyReportCard};
