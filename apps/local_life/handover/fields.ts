import type {Id} from '@library/core/id';
import type {Option} from '@library/shared/pickers';
import {settings} from '../settings';

type Choice = Option<string>;

/** The values of the sheet. A choice is the text of its value; several are joined by commas. */
export type SheetValues = Readonly<Record<FieldKey, string>> & {
  readonly contracts: readonly string[];
  readonly logins: readonly AccountLogin[];
  /** The web addresses that the back end has last found to be a shop's. */
  readonly shopDomains: string;
};

/** The ways in which the merchant signs in to an account. */
export type AccountLogin = {readonly id: Id; readonly login_type: readonly number[]};

export type SheetContract = {
  readonly checked?: boolean;
  readonly number: string;
  readonly name?: string;
  readonly role?: number | string;
};

type CommonField = {
  key: FieldKey;
  label: string;
  /** The field has no star and may be empty. */
  isOptional?: boolean;
  /** The field has a star but may still be empty. */
  mayBeEmpty?: boolean;
  isShown?: (values: SheetValues) => boolean;
  /** Whether the field counts for the section's progress, if that isn't the same as being shown. */
  isCounted?: (values: SheetValues) => boolean;
};

/** "buttons" stand in the row itself, "list" opens a list for one choice, "several" a page for more. */
export type ChoiceField = CommonField & {kind: 'buttons' | 'list' | 'several'; options: readonly Choice[]};
export type DayField = CommonField & {kind: 'day'};
export type TextField = CommonField & {
  kind: 'line' | 'area';
  placeholder?: string;
  maxLength?: number;
  minHeight?: number;
  isNumber?: boolean;
  /** The text holds web addresses, which the back end checks. */
  isDomain?: boolean;
};
export type SheetField = ChoiceField | DayField | TextField;

export const hasValue = (values: string, value: string) => values.split(',').includes(value);

/** The choices for the field of this name. */
const choicesOf = (name: keyof typeof settings.handover): readonly Choice[] =>
  settings.handover[name].map(([code, label]) => ({label, value: String(code)}));

const HAS_QUALIFICATIONS = choicesOf('qualification')[0]?.value;
const OTHER_DEMAND = '16';
const SPECIFIC_DAY = '3';
export const DRAINS = '2';

const hasCost = ({cost}: SheetValues) => cost !== '';
const drains = (values: SheetValues) => values.business_drainage === DRAINS;

export type FieldKey =
  | 'main_product'
  | 'operations_team'
  | 'know_price'
  | 'know_bail'
  | 'qualification'
  | 'qualification_details'
  | 'trademark'
  | 'trademark_normal'
  | 'video'
  | 'un_video'
  | 'material_time'
  | 'launch_date'
  | 'launch_specific_date'
  | 'platform'
  | 'cost'
  | 'quoted_price'
  | 'expected_conversion_cost'
  | 'daily_budget_range'
  | 'region'
  | 'expectation'
  | 'expectation_customize'
  | 'business_drainage'
  | 'business_drainage_content'
  | 'ostwick_payout'
  | 'jintra_enterprise'
  | 'budget'
  | 'multiple_license'
  | 'remark';

const price = {kind: 'line', isNumber: true, maxLength: 12, isShown: hasCost} as const;

/** The fields of the sheet, in their order on the page. */
const sheetFields = {
  base: [
    {key: 'main_product', label: '客户主营产品', kind: 'area', maxLength: 50},
    {key: 'operations_team', label: '运营团队5+人', kind: 'buttons', options: choicesOf('operations_team')},
  ],
  material: [
    {key: 'know_price', label: 'OCPM以及不同', kind: 'buttons', options: choicesOf('know_price')},
    {key: 'know_bail', label: 'Drevo保证金2w', kind: 'buttons', options: choicesOf('know_bail')},
    {key: 'qualification', label: '推广资质', kind: 'buttons', options: choicesOf('qualification')},
    {
      key: 'qualification_details',
      label: '资质明细',
      kind: 'area',
      placeholder: '营业执照， 食品卫生许可证...',
      maxLength: 100,
      minHeight: 88,
      isShown: ({qualification}) => qualification === HAS_QUALIFICATIONS,
    },
    {key: 'trademark', label: '注册商标', kind: 'buttons', options: choicesOf('trademark')},
    {
      key: 'trademark_normal',
      label: '资质/商标是否可正常使用',
      kind: 'buttons',
      options: choicesOf('trademark_normal'),
    },
    {key: 'video', label: '视频素材', kind: 'list', options: choicesOf('video')},
    {key: 'un_video', label: '非视频素材', kind: 'list', options: choicesOf('un_video')},
    {key: 'material_time', label: '提供素材时间', kind: 'day'},
    {
      key: 'launch_date',
      label: '期望上线时间',
      kind: 'list',
      options: choicesOf('launch_date'),
    },
    {
      key: 'launch_specific_date',
      label: '期望上线具体日期',
      kind: 'day',
      isShown: ({launch_date}) => launch_date === SPECIFIC_DAY,
      // Counts until the user has chosen something else than a specific day.
      isCounted: ({launch_date}) => launch_date === '' || launch_date === SPECIFIC_DAY,
    },
  ],
  put: [
    {key: 'platform', label: '意向投放平台', kind: 'several', options: choicesOf('platform')},
    {key: 'cost', label: '意向投放方式', kind: 'several', options: choicesOf('cost')},
    {key: 'quoted_price', label: '报价', ...price},
    {key: 'expected_conversion_cost', label: '期望转化费用', mayBeEmpty: true, ...price},
    {
      key: 'daily_budget_range',
      label: '日预算范围',
      kind: 'list',
      options: choicesOf('daily_budget_range'),
    },
    {key: 'region', label: '投放区域', kind: 'list', options: choicesOf('region')},
    {
      key: 'expectation',
      label: '投放诉求',
      kind: 'several',
      options: choicesOf('expectation'),
    },
    {
      key: 'expectation_customize',
      label: '其他投放诉求',
      kind: 'line',
      isShown: ({expectation}) => hasValue(expectation, OTHER_DEMAND),
    },
    {key: 'business_drainage', label: '电商引流', kind: 'buttons', options: choicesOf('business_drainage')},
    {
      key: 'business_drainage_content',
      label: '引流电商域名',
      kind: 'line',
      placeholder: '多个网址以分号隔开！',
      isDomain: true,
      isShown: drains,
    },
  ],
  other: [
    {
      key: 'ostwick_payout',
      label: 'Ostwick赔付',
      kind: 'buttons',
      options: choicesOf('ostwick_payout'),
      isOptional: true,
    },
    {
      key: 'jintra_enterprise',
      label: 'PasquilJintra企业号',
      kind: 'buttons',
      options: choicesOf('jintra_enterprise'),
      isOptional: true,
    },
    {
      key: 'budget',
      label: '预算/投放周期',
      kind: 'buttons',
      options: choicesOf('budget'),
      isOptional: true,
    },
    {
      key: 'multiple_license',
      label: '多营业执照',
      kind: 'buttons',
      options: choicesOf('multiple_license'),
      isOptional: true,
    },
  ],
  remark: [
    {
      key: 'remark',
      label: '添加备注',
      kind: 'area',
      placeholder: '其他客户个性化需求或注意事项',
      maxLength: 300,
      isOptional: true,
    },
  ],
} as const satisfies Record<string, readonly SheetField[]>;

export type SectionKey = keyof typeof sheetFields;

export const fieldsOf = (section: SectionKey): readonly SheetField[] => sheetFields[section];
export const allFields: readonly SheetField[] = Object.values(sheetFields).flat();

export const isShown = ({isShown: asks}: SheetField, values: SheetValues) => asks?.(values) ?? true;

/** The number of filled fields in a section, and the labels of those that are missing. */
export function progressOf(section: SectionKey, values: SheetValues) {
  const counted = fieldsOf(section).filter(field => field.isCounted?.(values) ?? isShown(field, values));
  const empty = counted.filter(({key}) => values[key].trim() === '');
  const missing = empty.filter(field => !field.isOptional && !field.mayBeEmpty && isShown(field, values));
  return {
    count: `${counted.length - empty.length}/${counted.length}`,
    missing: missing.map(({label}) => label).join('、'),
  };
}
