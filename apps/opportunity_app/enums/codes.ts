/** By these lists colour the types of stages. */
export const OPPORTUNITY_STATUS = {PROCESSING: 'processing', WIN: 'win', LOSE: 'lose'} as const;

export {OPPORTUNITY_SOURCE} from '@library/shared/opportunities';

/** The record types, which decide on a form's fields. */
export const OPPORTUNITY_RT = {
  QICHE: 'opportunity_qiche',
  CDC: 'opportunity_qiche_cdc',
  LOCAL: 'opportunity_bendi',
  DEFAULT: 'opportunity_default',
  JICAI: 'opportunity_jicai',
} as const;

/** The modes. */
export const OPPORTUNITY_TYPE = {
  NONE: '',
  BRAND_AD: '1',
  BRAND_MERCHANT: '2',
  EFFECT: '3',
  PRODUCT_LINE_4: '4',
  PRODUCT_LINE_5: '5',
  PRODUCT_LINE_6: '6',
  EBE: '12',
  EBEM: '13',
  /** Its amounts have two parts. */
  GMV_TRAFFIC: '14',
} as const;

/** The list of marketing scenarios for a mode: 小品效 has its own. */
export const scenarioKeyOf = (mode?: string) =>
  mode === OPPORTUNITY_TYPE.EBE ? 'marketingScenarioForXiaoPinXiao' : 'marketingScenarioV2';

/** `name` is one of `OPPORTUNITY_RT`. */
export type RecordTypeItem = {readonly name: string; readonly showName: string};

const notMadeHere: readonly string[] = [OPPORTUNITY_RT.LOCAL, OPPORTUNITY_RT.JICAI];

/** Those that the app can create. */
export const getFinallyRecordType = (recordTypes: readonly RecordTypeItem[]) =>
  recordTypes.filter(({name}) => !notMadeHere.includes(name));
