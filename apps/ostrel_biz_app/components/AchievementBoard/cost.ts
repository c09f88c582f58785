import type {AmountText} from '@library/shared/format';
import {formatConsumeData} from '../../kit';
import {type BizLineConfigTable, businessLineTags} from '../../store/businessLines';

type AchievementConfig = {
  hasPredictModule: boolean;
  /** Where the answer keeps the line's own record. */
  record: 'industry' | 'self';
  /** Only a part of what a customer spends may count. */
  isCapped: boolean;
};

export const achievementConfigs: BizLineConfigTable<AchievementConfig> = {
  default: {hasPredictModule: true, record: 'industry', isCapped: false},
  bizLines: [
    {
      bizLine: businessLineTags.CSM_OR_SELF_VIRTUAL_DEPT,
      config: {hasPredictModule: false, record: 'self', isCapped: true},
    },
  ],
};

type AchievementCost = {performanceCost?: number; performanceCostLimit?: number};

/** What counts, with the remark that stands after it, and all that was spent. */
export function achievementCost(
  {performanceCost = 0, performanceCostLimit: limit}: AchievementCost,
  {isCapped}: Pick<AchievementConfig, 'isCapped'>,
): {cost: AmountText; remark?: string; uncapped?: AmountText} {
  const whole = formatConsumeData(performanceCost);
  if (!isCapped || limit === undefined) return {cost: whole};
  return {cost: formatConsumeData(limit), ...(limit !== 0 && {remark: '（封顶）'}), uncapped: whole};
}
