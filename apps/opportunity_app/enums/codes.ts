/** The types of stages, by which lists choose their colours. */
export const OPPORTUNITY_STATUS = {PROCESSING: 'processing', WIN: 'win', LOSE: 'lose'} as const;

export {OPPORTUNITY_SOURCE} from '@library/shared/opportunities';

/** The record types. They decide which fields a form has. */
export const OPPORTUNITY_RT = {
  QICHE: 'opportunity_qiche',
  CDC: 'opportunity_qiche_cdc',
  LOCAL: 'opportunity_bendi',
  DEFAULT: 'opportunity_default',
  JICAI: 'opportunity_jicai',
} as const;

/** The modes of an opportunity. */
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
  /** The mode whose amounts have two parts. */
  GMV_TRAFFIC: '14',
} as const;

/** The key of the marketing scenarios for a mode: 小品效 has a list of its own. */
export const scenarioKeyOf = (mode?: string) =>
  mode === OPPORTUNITY_TYPE.EBE ? 'marketingScenarioForXiaoPinXiao' : 'marketingScenarioV2';

/** `name` is one of `OPPORTUNITY_RT`. */
export type RecordTypeItem = {readonly name: string; readonly showName: string};

const notMadeHere: readonly string[] = [OPPORTUNITY_RT.LOCAL, OPPORTUNITY_RT.JICAI];

/** The record types that can be created in this app. */
export const getFinallyRecordType = (recordTypes: readonly RecordTypeItem[]) =>
  recordTypes.filter(({name}) => !notMadeHere.includes(name));
