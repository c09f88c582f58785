import type {BackendFailure} from '@library/shared/http';
import type {RefusalData} from '../api/backends';
import type {ConflictItem, ConflictJudgement, DuplicateJudgement, ReportBody} from '../api/report';
import {type CustomerReportResult, noResult} from '../store/customerAdd';

// Makes the result page's data from the back end's answers.

/** The fields by which the back end recognises an existing customer. */
export const getDuplicateParams = (body: ReportBody) => ({
  customer_name: body.customer_name,
  customer_type: body.customer_type,
  industry: body.industry,
  product_ids: body.product_ids,
  promotion_links: body.promotion_links,
  promotion_name: body.promotion_name,
  registration_names: body.registration_names,
  sale_id: body.sale_id,
  sub_name: body.sub_name,
  customer_id: body.customer_id,
  attachment_count: body.attachment_count,
  app_name_id: body.app_name_id,
});

const conflict = (conflict_message: string): ConflictItem => ({
  conflict_message,
  conflict_result: '',
  conflict_field: '',
});

/** A missing list isn't an empty one: it says nothing. */
export const isEmptyList = (items: unknown) => Array.isArray(items) && items.length === 0;

type Judgements = {duplicateInfo?: DuplicateJudgement | null; conflictInfo?: ConflictJudgement | null};

/** The result of the checks. A refusal without any reason gets a general one. */
export function getReportResultInfo({duplicateInfo, conflictInfo}: Judgements) {
  const hasNoReason = isEmptyList(duplicateInfo?.items) && isEmptyList(conflictInfo?.items);
  return {
    duplicateInfo: duplicateInfo ?? {},
    conflictInfo: hasNoReason
      ? {count: 1, is_reject_report: false, items: [conflict('不符合客开规则，禁止开发。')]}
      : (conflictInfo ?? {}),
  };
}

/** Refusals because a register has other data of the company. */
const DIFFERS_FROM_REGISTER = new Set([7073, 7074, 7077]);
const BREAKS_RULES = 7076;

/** The result page's data for a refused save; `undefined` for failures that the form shows itself. */
export function getReportFailureInfo({
  code,
  data,
}: Partial<Pick<BackendFailure, 'code' | 'data'>>): CustomerReportResult | undefined {
  const refusal = {...noResult, status: 'error', showGuideNotice: true} as const;
  if (DIFFERS_FROM_REGISTER.has(Number(code))) {
    return {
      ...refusal,
      resultInfo: {
        title: '企查查信息校验提醒',
        description: '请检查客户名称、证件号是否和企查查中信息一致',
      },
    };
  }
  if (Number(code) !== BREAKS_RULES) return undefined;
  const {judge_messages: messages} = (data ?? {}) as RefusalData;
  const items = (Array.isArray(messages) ? messages : [])
    .filter((message): message is string => typeof message === 'string' && message !== '')
    .map(conflict);
  return {
    ...refusal,
    conflictInfo: {is_reject_report: false, items, count: items.length},
    resultInfo: {title: '报备失败', description: '当前客户命中冲突规则'},
  };
}
