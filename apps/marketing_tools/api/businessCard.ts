import {
  AUDITOR_BIZ_CARD_DETAIL_PATH,
  AUDITOR_BIZ_CARD_INTRODUCTION_PATH,
  AUDITOR_COMPANY_BIZ_INTRODUCTION_PATH,
  AUDITOR_COMPANY_INTRODUCTION_PATH,
} from '@library/common/http/paths';
import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import {
  type CallOptions,
  callForBody,
  cleanFields,
  type OperationOptions,
  type PickedFile,
} from '@library/shared/http';
import type {StoredFile} from '@library/shared/services/salesTools';
import {toolkit} from './client';
import type {BusinessCard, CardIntroduction, CompanyBizIntroduction, CompanyIntroduction} from './types';

type Employee = {employeeId: Id};

/** The fields of a card that its employee writes himself. */
export type CardFields = Employee &
  Pick<
    BusinessCard,
    'mobilePhone' | 'weixinNo' | 'weixinQrCode' | 'businessCardType' | 'workingYears' | 'profilePicture'
  >;

/** Makes fields that are null `undefined`, so that their defaults apply. */
const recordOf = <Data extends object>(data: Data | null | undefined) =>
  Object.fromEntries(
    Object.entries(data ?? {}).map(([name, value]) => [name, value ?? undefined]),
  ) as Partial<Data>;

/** An operation on cards. Empty fields aren't sent, and a missing answer becomes an empty record. */
function ask<Fields extends object, Data extends object = object>(
  path: string,
  {auditorPath = path, ...options}: OperationOptions & {auditorPath?: string} = {},
) {
  const operation = toolkit.operation<object, Data>(path, options);
  const auditorOperation = toolkit.operation<object, Data>(auditorPath, options);
  return async (fields: Fields, call?: CallOptions): Promise<Partial<Data>> => {
    const asked = userInstance.isAuditorRole ? auditorOperation : operation;
    return recordOf((await callForBody(asked, cleanFields(fields), call)).data);
  };
}

const write = {method: 'POST'} as const;
const upload = {method: 'POST', body: 'files'} as const;

const askForCard = ask<Employee, BusinessCard>('/backend/internal/businessCard/detail/', {
  auditorPath: AUDITOR_BIZ_CARD_DETAIL_PATH,
});

/** Operations on the employee's business card, on the introductions below it, and on its shares. */
export const cardApi = {
  async getCardDetail(fields: Employee, options?: CallOptions): Promise<Partial<BusinessCard>> {
    const {mobilePhone, ...card} = await askForCard(fields, options);
    // Some answers have a number.
    return {...card, ...(mobilePhone && {mobilePhone: String(mobilePhone)})};
  },
  /** Replaces all fields: those that are empty or left out become empty on the card, too. */
  updateCard: ask<CardFields>('/backend/internal/businessCard/update/', write),
  uploadAvatar: ask<{file: PickedFile}, StoredFile>('/backend/common/fileUpload/', upload),
  uploadWechatQRcode: ask<{file: PickedFile}, StoredFile>('/backend/common/fileUpload/', upload),
  getMiniProgramCode: ask<Employee & {g: string}, StoredFile>('/backend/businessCard/miniProgramCode/'),

  getCardIntroduction: ask<Employee, CardIntroduction>('/backend/internal/businessCard/introduction/', {
    auditorPath: AUDITOR_BIZ_CARD_INTRODUCTION_PATH,
  }),
  getCompanyIntroduction: ask<Employee, CompanyIntroduction>('/backend/company/introduction/', {
    auditorPath: AUDITOR_COMPANY_INTRODUCTION_PATH,
  }),
  getCompanyBizIntroduction: ask<Employee, CompanyBizIntroduction>('/backend/company/bizIntroduction/', {
    auditorPath: AUDITOR_COMPANY_BIZ_INTRODUCTION_PATH,
  }),
  getShareUrl: ask<{targetId: Id; shareType: 'BIZ_CARD_SHARE' | 'GASTREL_PROPOSAL'}, {shareUrl: string}>(
    '/backend/share/url/',
  ),

  // These stand ready: the app draws its posters itself.
  uploadCardPoster: ask<{file: PickedFile}, StoredFile>('/backend/common/fileUpload/', upload),
  getCardPoster: ask<Employee, {imgUrl: string}>('/backend/businessCard/briefBizCardPoster/'),
};
