import type {EnumOption} from '@library/shared/enums';

/** The lists of the planning back end, with the keys that this app uses for them. */
const enumKeyMapping = {
  marketingScenarioV2: 'marketingScenarioV2',
  marketingScenarioForXiaoPinXiao: 'marketingScenarioForXiaoPinXiao',
  MerchantProjectFormEnum: 'MerchantProjectFormEnum',
  product: 'product',
  advertisingMetric: 'advertisingMetric',
  enum_selected_advertising_product_v3: 'advertisingProduct',
  enum_selected_budget_department_v2: 'budgetDepartment',
  enum_oppo_cooperation_business_line: 'cooperationBusinessLine',
  enum_oppo_budget_type: 'budgetType',
  enum_oppo_type: 'opportunityType',
  enum_oppo_brand: 'brand',
  enum_oppo_stage_type: 'stageType',
  enum_oppo_stage: 'stage',
  enum_oppo_source: 'source',
  enum_oppo_cdc_order_mode: 'orderMode',
  enum_oppo_cdc_content_and_traffic: 'contentAndTraffic',
  enum_oppo_cdc_label: 'cdcLabel',
  oppoCdcBudgetType: 'oppoCdcBudgetType',
  oppoCdcBudgetReasonType: 'oppoCdcBudgetReasonType',
} as const;

export const SystemEnumKey = Object.keys(enumKeyMapping);

export type EnumKey = (typeof enumKeyMapping)[keyof typeof enumKeyMapping];
/** The options by key. A list that the back end doesn't know is missing. */
export type EnumMap = Readonly<Partial<Record<EnumKey, readonly EnumOption[]>>>;

/** The app's key for a list; by default the list's own name. */
export const shortKeyOf = (name: string) =>
  (Object.hasOwn(enumKeyMapping, name)
    ? enumKeyMapping[name as keyof typeof enumKeyMapping]
    : name) as EnumKey;

/** Empty lists, until the real ones are loaded. */
export const enumMapDefaultValue: EnumMap = Object.fromEntries(
  Object.values(enumKeyMapping).map(key => [key, []]),
);
