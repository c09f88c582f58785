import type {Figure} from '@library/shared/format';
import {colors} from 'vantel';
import {bizAnalysisApi} from '../../api/operations';
import {formatMoneyForOverall, formatPercentWithSign, QuestionMark} from '../../kit';
import {ECostTrendType} from '../../store/dataBoard';

const shareHelp = '不包括品牌、非标、adx、Corrib';

/** The kinds of trends, each at the index of its `CostTrendType`. */
export const REAL_COST_DATA_TYPE = [
  {
    label: '看实时',
    value: ECostTrendType.hour,
    api: bizAnalysisApi.getCostTrend,
    valueFormatter: formatMoneyForOverall,
    legendSuffix: '消耗',
  },
  {
    label: '看累计',
    value: ECostTrendType.summary,
    api: bizAnalysisApi.getCostSummaryTrend,
    valueFormatter: formatMoneyForOverall,
    legendSuffix: '累计消耗',
  },
  {
    label: '看占比',
    value: ECostTrendType.ratio,
    api: bizAnalysisApi.getCostRatioTrend,
    valueFormatter: (value: Figure) => formatPercentWithSign(value),
    legendSuffix: '',
    helpInfo: shareHelp,
    extra: (isActive: boolean) => (
      <QuestionMark isWithin helpInfo={shareHelp} color={isActive ? colors.primary_6 : colors.grey_10} />
    ),
  },
] as const;
