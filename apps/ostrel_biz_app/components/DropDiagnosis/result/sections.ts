import {checkNumber, type Figure, isNumeric} from '@library/shared/format';
import {
  type AccountDiagnoseResult,
  type AdvDataRow,
  EAdvDataTypeKey,
  type Owners,
  type PlanDiagnoseResult,
} from '../../../api/diagnosis';
import {FORMAT_TYPE_ENUM, FORMAT_TYPE_MAP} from '../../../kit';

// Titles for the drawer and for the copied text.

export const resultTitleWithEmoji = {
  conclusion: '💡 诊断结论',
  needFocusTag: '📉 待关注指标',
  accountData: '📊 账户数据',
  coreData: '📌 核心指标',
  basicData: '📌 基础指标',
  materialData: '📌 素材指标',
  adStatus: '🔍 计划状态',
  opLog: '✏️ 操作日志',
  funnelSteps: '⏳ debug流量漏斗',
} as const;

export const texts = {
  accountColumns: ['指标名称', '数据', '对比周期环比'],
  funnelColumns: ['debug漏斗', '通过率', '标准值'],
  noLog: '计划在时间段内无重点操作，操作影响可先忽略',
  accountNote: (today: string) => `${today}与其前一天的数据对比，素材指标为近7日数据`,
} as const;

export const MISSING = '--';

const withId = (name: unknown, id: unknown) => `${name || MISSING}（${id || MISSING}）`;

/** The owners of an account or a plan, line by line. */
export function ownerLines(result: Owners | PlanDiagnoseResult, isPlan: boolean) {
  const {company_name, company_id, group_name, sales_name, sales_id} = result;
  const {account_name, account_id} = result as PlanDiagnoseResult;
  return [
    ...(isPlan ? [{label: '所属账户', value: withId(account_name, account_id)}] : []),
    {label: '所属公司', value: withId(company_name, company_id)},
    {label: '所属集团', value: group_name || MISSING},
    {label: '所属销售', value: sales_name && sales_id ? `${sales_name}(${sales_id})` : MISSING},
  ];
}

/** An account's figures by section. Rows without a key are left out. */
export function getAdvTypeData({adv_data}: Pick<AccountDiagnoseResult, 'adv_data'>) {
  const ofType = (type: number): readonly AdvDataRow[] =>
    (adv_data ?? []).filter(row => row.key && row.type_key === type);
  return {
    coreData: ofType(EAdvDataTypeKey.core),
    basicData: ofType(EAdvDataTypeKey.basic),
    materialData: ofType(EAdvDataTypeKey.material),
  };
}

/** The sections that have figures, in their order. */
export function figureSections(result: Pick<AccountDiagnoseResult, 'adv_data'>) {
  const data = getAdvTypeData(result);
  return (['coreData', 'basicData', 'materialData'] as const)
    .map(key => ({title: resultTitleWithEmoji[key], rows: data[key]}))
    .filter(({rows}) => rows.length > 0);
}

export const logPeriod = ({op_log_start_time: start, op_log_end_time: end}: PlanDiagnoseResult) =>
  start && end ? `🔗${start} ~ ${end}的操作日志` : undefined;

export const funnelPeriod = (result: PlanDiagnoseResult) =>
  `${result.funnel_steps_start_time ?? MISSING} ~ ${result.funnel_steps_end_time ?? MISSING}的数据`;

/** Two decimals; shares such as 0.1234 become percent. */
export function formatFixed2Percent(formatType: number, value: Figure): string {
  if (!checkNumber(value)) return MISSING;
  const factor = formatType === FORMAT_TYPE_ENUM.originPercent ? 100 : 1;
  return `${(Number(value) * factor).toFixed(2)}%`;
}

/** The figure as a text with its unit. */
export function writeFigure({data, format_type}: Pick<AdvDataRow, 'data' | 'format_type'>): string {
  if (!isNumeric(data)) return data ? String(data) : MISSING;
  const isKnown = Object.hasOwn(FORMAT_TYPE_MAP, format_type);
  return isKnown ? FORMAT_TYPE_MAP[format_type as FORMAT_TYPE_ENUM].formatter(data) : String(data);
}
