import type {Id} from '@library/core/id';
import {isMiniProgram} from '@library/common/config';
import {isRecord} from '@library/core/isRecord';
import {movePoint} from '@library/shared/format';
import type {BudgetRow} from '../budget/model';
import {
  GroupValueEnum,
  type MarketingRecord,
  type MerchantProject,
  type OpportunityDetailRecord,
  type OpportunityFormValue,
  type OpportunityMarketingInfo,
  type OpportunitySaveRequest,
} from './model';

const fromYuan = (yuan?: number | null) => movePoint(Number(yuan ?? 0), -4);
const toYuan = (tenThousands?: number | null) => movePoint(tenThousands ?? 0, 4);

/** The empty form for a new opportunity. */
export const initFormValue: OpportunityFormValue = {
  oppoBaseInfo: {},
  competitiveMediaInfo: {},
  tirrelGroupInfo: {autoCreateTirrelGroup: false, groupValue: GroupValueEnum.NoNeedGroup},
  oppoBudgetInfo: [],
  oppoMarketingInfo: {
    product: [],
    secondAdvertisingMetric: [],
    firstLevelMarketingScenario: [],
    secondLevelMarketingScenario: [],
    firstAdvertisingProduct: [],
    secondAdvertisingProduct: [],
    merchantProjectForm: [],
    merchantProjectInfo: {merchantProjectNumber: []},
  },
};

const baseFields = [
  'name',
  'brand',
  'stage',
  'customerId',
  'companyId',
  'description',
  'customerName',
  'opportunityType',
  'lostReason',
  'exceptOrderDate',
  'actualOrderDate',
  'reasonForDefeat',
  'pushProgressAndCustomerFeedback',
  'stuckPointAndSupportRequired',
] as const;

const competitorFields = [
  'carCustomerBudgetType',
  'lessThanCarHomeReasonType',
  'lessThanCarHomeReason',
  'lessThanYiCheReasonType',
  'lessThanYiCheReason',
] as const;

const marketingFields = [
  'product',
  'marketingId',
  'budgetDepartment',
  'budgetType',
  'cooperationBusinessLineType',
  'firstLevelMarketingScenario',
  'secondLevelMarketingScenario',
  'merchantProjectForm',
  'firstAdvertisingProduct',
  'secondAdvertisingProduct',
  'orderMode',
  'contentAndTraffic',
  'reasonsForNotBuyingTraffic',
  'cdcLabel',
] as const;

/** The fields for which the record has a value. */
const pick = <Source extends object, Name extends keyof Source>(record: Source, names: readonly Name[]) =>
  Object.fromEntries(
    names.flatMap(name => ((record[name] ?? undefined) === undefined ? [] : [[name, record[name]]])),
  ) as Partial<Pick<Source, Name>>;

function marketingOf(
  {advertisingFirstMetric, advertisingSecondMetric, ...record}: MarketingRecord,
  projects: readonly MerchantProject[],
  opportunityId: Id,
): OpportunityMarketingInfo {
  return {
    ...initFormValue.oppoMarketingInfo,
    ...pick(record, marketingFields),
    zorncrmOpportunityPk: opportunityId,
    firstAdvertisingMetric: advertisingFirstMetric ?? undefined,
    secondAdvertisingMetric: advertisingSecondMetric ?? [],
    merchantProjectInfo: {merchantProjectNumber: projects},
  };
}

/** The form for a stored opportunity, with amounts in 万. */
export function getFormValue(
  detail: OpportunityDetailRecord,
  budgetRows: readonly BudgetRow[],
  marketing: MarketingRecord,
  merchants: {readonly items: readonly MerchantProject[]},
  recordType: string | undefined,
  opportunityId: Id,
): OpportunityFormValue {
  const group = isRecord(detail.tirrelGroupInfo) ? detail.tirrelGroupInfo : undefined;
  return {
    oppoBaseInfo: {...pick(detail, baseFields), recordType},
    tirrelGroupInfo: {
      tirrelGroupId: group?.groupId,
      tirrelGroupName: group?.groupName,
      autoCreateTirrelGroup: false,
      groupValue: group?.groupId ? GroupValueEnum.BindGroup : GroupValueEnum.NoNeedGroup,
    },
    competitiveMediaInfo: {
      ...pick(detail, competitorFields),
      carHomeBudget: fromYuan(detail.carHomeBudget),
      yiCheBudget: fromYuan(detail.yiCheBudget),
    },
    oppoBudgetInfo: budgetRows.map(row => ({
      ...row,
      estimatedAmount: fromYuan(row.estimatedAmount),
      gmvAmount: fromYuan(row.gmvAmount),
      trafficAmount: fromYuan(row.trafficAmount),
    })),
    oppoMarketingInfo: marketingOf(marketing, merchants.items, opportunityId),
    opportunityPk: opportunityId,
    updateOppoBaseInfo: false,
    updateOppoBudgetInfo: false,
    updateOppoMarketingInfo: false,
    updateTirrelGroupInfo: false,
  };
}

/** The request that saves a form. Without `opportunityPk` it creates an opportunity. */
export function saveRequestOf(
  {
    oppoBaseInfo,
    oppoBudgetInfo,
    oppoMarketingInfo,
    competitiveMediaInfo,
    opportunityPk,
    updateOppoBaseInfo,
    updateOppoBudgetInfo,
    updateOppoMarketingInfo,
  }: OpportunityFormValue,
  recordType: string | undefined,
): OpportunitySaveRequest {
  const projects = oppoMarketingInfo.merchantProjectInfo?.merchantProjectNumber ?? [];
  return {
    oppoBaseInfo: {...oppoBaseInfo, recordType},
    oppoBudgetInfo: oppoBudgetInfo.map(row => ({
      ...row,
      estimatedAmount: toYuan(row.estimatedAmount),
      gmvAmount: toYuan(row.gmvAmount),
      trafficAmount: toYuan(row.trafficAmount),
    })),
    oppoMarketingInfo: {
      ...oppoMarketingInfo,
      merchantProjectInfo: {
        merchantProjectNumber: projects.map(({merchantProjectNum}) => merchantProjectNum),
      },
    },
    competitiveMediaInfo: {
      ...competitiveMediaInfo,
      carHomeBudget: toYuan(competitiveMediaInfo.carHomeBudget),
      yiCheBudget: toYuan(competitiveMediaInfo.yiCheBudget),
    },
    ...(opportunityPk === undefined
      ? {createPort: isMiniProgram ? 2 : 3}
      : {opportunityPk, updateOppoBaseInfo, updateOppoBudgetInfo, updateOppoMarketingInfo}),
  };
}
