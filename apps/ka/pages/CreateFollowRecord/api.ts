import type {Id} from '@library/core/id';
import {followRecordsChanged} from '../../components/webPage/newRecord';
import {accounts} from '../../api/systems';
import {contactsChanged} from './changes';

export const FOLLOW_TYPE = {WECHAT: 1, PHONE: 2, EMAIL: 3, OTHERS: 4} as const;
export const GroupApprovalStatus = {PASS: 1, APPROVING: 2} as const;
/** The back end's judgement of a new contact's phone number. */
export const PRE_CHECK_STATUS = {PASS: 0, WARNING: 1, REJECTED: 2} as const;

/** A person at a company with whom salespeople talk. */
export type Contact = {
  readonly contactId?: Id;
  readonly name?: string;
  readonly position?: string;
  readonly phone?: string;
  readonly groupApprovalStatus?: number;
};

/** A stored picture, as the upload has answered. */
export type StoredFile = {readonly fileKey?: string; readonly url?: string};

export type FollowRecordFields = {
  companyId: Id;
  contactId: Id;
  followType: number;
  content: string;
  files?: readonly object[];
};

/** A picked file as the phone gives it. */
type PickedFile = {uri: string; name?: string; type?: string; size?: number};

/** Operations on companies' contacts and follow-up records. They give the whole answer, and reject without a toast. */
export const accountApi = {
  getContactList: accounts.operation<{companyId: Id}, readonly Contact[]>('/account/details/contact-all'),
  getCompanyBase: accounts.operation<{companyId: Id}, {readonly crmCustomerIds?: readonly Id[]}>(
    '/account/detail/base',
  ),
  preCheckPhone: accounts.operation<{companyId: Id; phone: string}, number>(
    '/account/details/contact-phone-precheck',
  ),
  saveContact: accounts.operation<{companyId: Id; [field: string]: unknown}, Contact>(
    '/account/details/contact-save',
    {changes: contactsChanged},
  ),
  createFollowRecord: accounts.operation<FollowRecordFields, unknown>(
    '/account/details/tracking-record/save',
    {
      changes: followRecordsChanged,
    },
  ),
  uploadFile: accounts.operation<{file: PickedFile}, StoredFile>('/file/upload', {body: 'files'}),
} as const;
