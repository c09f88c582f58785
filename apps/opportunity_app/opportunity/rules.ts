import {addExactly} from '@library/shared/format';
import {convertBudgetListToChunks, hasPeriod} from '../budget/model';
import {OPPORTUNITY_RT, OPPORTUNITY_TYPE} from '../enums/codes';
import type {CompetitiveMediaInfo, OpportunityBaseInfo, OpportunitySaveRequest} from './model';
import {StageKey_CancelOpp, StageKey_OppDefeat, StageKey_OrderFinish, StageKey_ProgressArr} from './stages';

/** A field with its label. */
type Named<Fields> = readonly [name: keyof Fields, label: string];
type Rule = (form: OpportunitySaveRequest) => string | undefined;

export const isCarRecordType = (recordType?: string) =>
  recordType === OPPORTUNITY_RT.QICHE || recordType === OPPORTUNITY_RT.CDC;

export const baseLabels = {
  name: '商机名称',
  customerId: '客户名称',
  stage: '商机阶段',
  opportunityType: '商机模式',
  lostReason: '取消原因',
} satisfies Partial<Record<keyof OpportunityBaseInfo, string>>;
export const BUDGET_LABEL = '投放周期/总金额';

/** A list isn't missing, even if it is empty. */
const isMissing = (value: unknown) => !value || (typeof value === 'string' && value.trim() === '');
const isEmpty = (list?: readonly unknown[] | null) => !list?.length;

export const firstMissing = <Fields extends object>(
  record: Fields,
  fields: readonly Named<Fields>[],
  isGone: (value: unknown) => boolean = isMissing,
) => fields.find(([name]) => isGone(record[name]))?.[1];

/** The fields that a car's stage makes necessary. */
function stageFields(stage = ''): readonly Named<OpportunityBaseInfo>[] {
  if (stage === StageKey_CancelOpp) return [['lostReason', baseLabels.lostReason]];
  if (stage === StageKey_OppDefeat) return [['reasonForDefeat', '战败原因']];
  if (stage === StageKey_OrderFinish) return [['actualOrderDate', '实际下单日期']];
  if (!StageKey_ProgressArr.includes(stage)) return [];
  return [
    ['pushProgressAndCustomerFeedback', '推进进展/客户反馈'],
    ['exceptOrderDate', '预计下单日期'],
  ];
}

const baseRule =
  (isCar: boolean): Rule =>
  ({oppoBaseInfo}) =>
    firstMissing(oppoBaseInfo, [
      ['name', baseLabels.name],
      ['customerId', baseLabels.customerId],
      ['stage', baseLabels.stage],
      ['opportunityType', baseLabels.opportunityType],
      ...(isCar ? [['brand', '子名牌名称'] as const, ...stageFields(oppoBaseInfo.stage)] : []),
    ]);

const budgetRule: Rule = ({oppoBudgetInfo}) =>
  convertBudgetListToChunks(oppoBudgetInfo).some(
    cycle => !hasPeriod(cycle) || cycle.budgetList.every(row => !row.estimatedAmount),
  )
    ? BUDGET_LABEL
    : undefined;

const CONTENT_ALONE: readonly number[] = [101, 3];

/** Whether the way of ordering lets the user choose what is bought. */
export const asksForContent = (orderMode?: number) => orderMode === 1 || orderMode === 2;
export const buysNoTraffic = ([first = 0, ...more]: readonly number[] = []) =>
  more.length === 0 && CONTENT_ALONE.includes(first);

const orderRule: Rule = ({oppoMarketingInfo: marketing}) => {
  const {orderMode, contentAndTraffic} = marketing;
  if (!orderMode) return '下单模式';
  if (asksForContent(orderMode) && isEmpty(contentAndTraffic)) return '内容/流量';
  if (buysNoTraffic(contentAndTraffic) && isMissing(marketing.reasonsForNotBuyingTraffic))
    return '不买流量原因';
  return isEmpty(marketing.cdcLabel) ? '标签' : undefined;
};

const productRule: Rule = ({oppoMarketingInfo: {firstAdvertisingProduct, secondAdvertisingProduct}}) =>
  isEmpty(firstAdvertisingProduct) && isEmpty(secondAdvertisingProduct) ? '投放产品' : undefined;

const businessLineRule: Rule = ({oppoMarketingInfo}) =>
  isEmpty(oppoMarketingInfo.cooperationBusinessLineType) ? '合作业务线' : undefined;

const budgetTypeRule: Rule = ({oppoMarketingInfo}) =>
  isMissing(oppoMarketingInfo.budgetType) ? '预算类型' : undefined;

const projectRule: Rule = ({oppoMarketingInfo}) =>
  isEmpty(oppoMarketingInfo.merchantProjectInfo?.merchantProjectNumber) ? '招商项目' : undefined;

/** Whether the budget is below a competitor's, so that reasons are needed. Both are in the same unit. */
export const isBelow = (rows: OpportunitySaveRequest['oppoBudgetInfo'], competitor = 0) =>
  addExactly(...rows.map(row => row.estimatedAmount || 0)) < competitor;

const competitorRule: Rule = ({competitiveMediaInfo: media, oppoBudgetInfo}) => {
  const carHomeReasons: readonly Named<CompetitiveMediaInfo>[] = [
    ['lessThanCarHomeReasonType', '不及之家原因分类'],
    ['lessThanCarHomeReason', '不及之家具体原因'],
  ];
  const yiCheReasons: readonly Named<CompetitiveMediaInfo>[] = [
    ['lessThanYiCheReasonType', '不及易车原因分类'],
    ['lessThanYiCheReason', '不及易车具体原因'],
  ];
  return firstMissing(media, [
    ['carHomeBudget', '之家预算'],
    ['yiCheBudget', '易车预算'],
    ['carCustomerBudgetType', '客户预算三车选择'],
    ...(isBelow(oppoBudgetInfo, media.carHomeBudget) ? carHomeReasons : []),
    ...(isBelow(oppoBudgetInfo, media.yiCheBudget) ? yiCheReasons : []),
  ]);
};

/** The rules for a form, in the order of their fields. */
function rulesFor(recordType: string | undefined, mode: string | undefined): readonly Rule[] {
  const isCar = isCarRecordType(recordType);
  const isCdc = recordType === OPPORTUNITY_RT.CDC;
  const isMerchant = mode === OPPORTUNITY_TYPE.BRAND_MERCHANT;
  const when = (holds: boolean, rule: Rule) => (holds ? [rule] : []);
  return [
    baseRule(isCar),
    budgetRule,
    ...when(isCdc && mode === OPPORTUNITY_TYPE.GMV_TRAFFIC, orderRule),
    ...when(isCar, productRule),
    ...when(isCdc && isMerchant, businessLineRule),
    ...when(isCar, budgetTypeRule),
    ...when(isCar && isMerchant, projectRule),
    ...when(isCdc, competitorRule),
  ];
}

/** The label of the first missing field; `undefined` if the form can be saved. */
export function validateFormValue(
  form: OpportunitySaveRequest,
  {recordType}: {isEdit?: boolean; recordType?: string},
): string | undefined {
  for (const rule of rulesFor(recordType, form.oppoBaseInfo.opportunityType)) {
    const label = rule(form);
    if (label) return label;
  }
  return undefined;
}
