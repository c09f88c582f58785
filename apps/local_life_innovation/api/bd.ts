import type {Id} from '@library/core/id';
import type {OperationOptions, PickedFile} from '@library/shared/http';
import {localServicesBackend} from '@library/shared/localLife';
import {customerChanged} from '../changes';

/** The operations of the sales staff on merchants. */
export const bd = localServicesBackend({title: '本地生活BD接口请求', prefix: '/life/v1/bd/crm'});

const GET: OperationOptions = {method: 'GET'};

export const StoreCategory = {SingleStore: 1, BrandChainStore: 2} as const;

export const AccountDraftMainStatus = {
  Empty: 0,
  Valid: 1,
  InCertAudit: 2,
  AuditReject: 3,
  MerchantAudit: 101,
  MerchantAuditReject: 102,
  CustomerCreateFail: 401,
  ContractCreateFail: 402,
} as const;

/** The types of certificates that the back end can read in pictures. */
export const OCRType = {BusinessLicense: 1, Trademark: 2} as const;

type StoredPicture = {
  readonly id?: Id;
  readonly image?: {
    readonly uri?: string;
    readonly urls?: readonly string[] | null;
    readonly width?: number;
    readonly height?: number;
  } | null;
};

/** The data on a business licence. */
export type SubjectDraft = {
  readonly company_name?: string | null;
  readonly qual_serial?: string | null;
  readonly legal_name?: string | null;
  readonly address?: Readonly<
    Partial<Record<'full_address' | `${'nation' | 'province' | 'city'}_${'code' | 'name'}`, string | null>>
  > | null;
  /** "2034-05-14", or empty. */
  readonly effective_date?: string | null;
  readonly attachments?: readonly StoredPicture[] | null;
};

/** The data on the certificate of a trademark. */
export type BrandCert = {
  readonly trademark_reg_code?: string | null;
  readonly cn_name?: string | null;
  readonly en_name?: string | null;
  readonly trademark_registrant?: string | null;
  readonly effective_date?: string | null;
  readonly pictures?: readonly StoredPicture[] | null;
};

/** The draft of a chain's account for group purchases. `main_status` is the state of its audit. */
export type BrandAccountDraft = {
  readonly main_status?: number;
  /** In seconds. */
  readonly submit_time?: Id;
  readonly subject?: SubjectDraft;
  readonly brand_cert?: BrandCert;
};

/** A stored picture, with the data that were read in it. */
export type OcrUploadResult = {
  readonly image_url?: string | null;
  readonly subject_draft?: SubjectDraft | null;
  readonly brand_cert?: BrandCert | null;
};

type OcrUpload = {
  local_customer_id: Id;
  file: PickedFile;
  image_name: string;
  type: (typeof OCRType)[keyof typeof OCRType];
};
type BrandAccountSubmission = {
  local_customer_id: Id;
  account_cert: {subject: SubjectDraft; brand_cert: BrandCert};
};

/** The login links sign the app's user in as the merchant. */
export type MerchantLinks = {
  readonly possessed_login_link?: string;
  readonly possessed_login_h5_link?: string;
  readonly invite_link?: string;
};

/** Whether a feature is switched on for the user. */
export type GrayMap = Readonly<Partial<Record<'feedback_v1' | 'nextSignin', boolean>>>;

/** The data of a company or a shopkeeper that isn't a customer yet. */
export type SubjectInfo = {
  /** The codes, the province's first. */
  readonly province_and_city_code?: readonly Id[] | null;
  readonly industries_code?: readonly Id[] | null;
  readonly operator?: string;
};
export type SubjectAnswer = {
  readonly company_info?: SubjectInfo | null;
  readonly individual_info?: SubjectInfo | null;
  readonly check_result?: {
    readonly check_status?: number;
    readonly check_status_message?: string;
    readonly check_status_extend_message?: {readonly customer_id?: Id} | null;
  } | null;
};
export type MobileQuestion = {
  subject_type: number;
  mobile?: string | undefined;
  mobile_country_code?: string | undefined;
  company_info: object;
  individual_info: object;
};

export const bdApi = {
  GetGrayConfig: bd.operation<object, {grayMap?: GrayMap | null}>('/general/grayConfig/', GET),
  BrandAccountDetail: bd.operation<{local_customer_id: Id}, BrandAccountDraft>('/brand/account/detail/', GET),
  UpLoadAndOCR: bd.operation<OcrUpload, OcrUploadResult>('/brand/account/upload-and-ocr/', {
    body: 'files',
    timeout: 60_000,
  }),
  SubmitBrandAccount: bd.operation<BrandAccountSubmission>('/brand/account/submit/', {
    changes: customerChanged,
  }),
  SendAgencyOperation: bd.operation<{customer_id: Id}>('/customer/agency-operation/send/', GET),
  ApplyPossessedLoginLink: bd.operation<{customer_id: Id}, MerchantLinks>(
    '/customer/possessed-login-link/apply/',
    GET,
  ),
  PreCheckCompanyName: bd.operation<{company_name: string}, SubjectAnswer>(
    '/customer/company-name/check/',
    GET,
  ),
  PreCheckIndividualCode: bd.operation<{individual_code: string; operator: string}, SubjectAnswer>(
    '/customer/individual-code/check/',
    GET,
  ),
  PreCheckMobile: bd.operation<MobileQuestion, {check_status?: number; check_status_message?: string}>(
    '/customer/mobile/check/',
  ),
};
