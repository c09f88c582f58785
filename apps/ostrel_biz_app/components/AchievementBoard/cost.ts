import type {AmountText} from '@library/shared/format';
import {formatConsumeData} from '../../kit';
import {type BizLineConfigTable, businessLineTags} from '../../store/businessLines';

type AchievementConfig = {
  hasPredictModule: boolean;
  /** The field of the answer that holds the business line's record. */
  record: 'industry' | 'self';
  /** Whether there is an upper limit to what counts of a customer's consumption. */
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

/** The amount that counts, with a remark if it is limited, and the whole amount. */
export function achievementCost(
  {performanceCost = 0, performanceCostLimit: limit}: AchievementCost,
  {isCapped}: Pick<AchievementConfig, 'isCapped'>,
): {cost: AmountText; remark?: string; uncapped?: AmountText} {
  const whole = formatConsumeData(performanceCost);
  if (!isCapped || limit === undefined) return {cost: whole};
  return {cost: formatConsumeData(limit), ...(limit !== 0 && {remark: '（封顶）'}), uncapped: whole};
}
