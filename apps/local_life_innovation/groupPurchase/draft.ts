import type {Id} from '@library/core/id';
import {AccountDraftMainStatus, type BrandAccountDraft, type BrandCert, type SubjectDraft} from '../api/bd';

/** A chain whose group purchase is being opened, from page to page. */
export type GroupPurchase = {
  localCustomerId: Id;
  subject?: SubjectDraft | undefined;
  brand?: BrandCert | undefined;
  /** Where the pictures are that were just read. */
  subjectImage?: string;
  brandImage?: string;
  accountDetail?: BrandAccountDraft;
};

const REFUSED: readonly unknown[] = [
  AccountDraftMainStatus.MerchantAuditReject,
  AccountDraftMainStatus.AuditReject,
  AccountDraftMainStatus.ContractCreateFail,
  AccountDraftMainStatus.CustomerCreateFail,
];

/** The page on which a chain's opening goes on. */
export function draftPage({main_status, submit_time}: BrandAccountDraft) {
  if (REFUSED.includes(main_status)) return 'AssitGroupPurchaseForm';
  const isNew =
    main_status === undefined ||
    main_status === null ||
    (main_status === AccountDraftMainStatus.Empty && !Number(submit_time));
  return isNew ? 'AssitGroupPurchase' : 'AssitGroupPurchaseAduit';
}

export const PAGE_TITLE = '连锁品牌开团';

const auditTitles = new Map<number | undefined, string>([
  [AccountDraftMainStatus.Empty, '系统处理中'],
  [AccountDraftMainStatus.MerchantAudit, '商家审核中'],
  [AccountDraftMainStatus.InCertAudit, '平台审核中'],
  [AccountDraftMainStatus.Valid, '审核通过'],
]);

/** How far the audit is, as the page's title and in a sentence. */
export function auditTexts(status: number | undefined) {
  const title = auditTitles.get(status);
  return title ? {title, line: `资质信息${title}`} : {title: PAGE_TITLE, line: '未知状态'};
}
