import {isRecord} from '@library/core/isRecord';
import {onUserReset} from '@library/core/userReset';
import {appStorage, getObjectItem} from '@library/common/session';
import {writeDate} from '@library/shared/dates';
import type {Reported} from './conversions';
import type {ReportValues} from './values';

/** The key of the only draft, whichever customer it is about. */
export const DRAFT_KEY = 'CRM_APP_CUSTOMER_ADD_DRAFT_KEY';
const PAUSE = 500;

export type ReportDraft = {
  customerName?: string | undefined;
  customerId?: Reported['customer_id'];
  /** The salesperson of an existing customer. */
  sale_id?: number | undefined;
  draftDate: string;
  value: ReportValues;
};

const isText = (value: unknown): value is string => typeof value === 'string';
const isKey = (value: unknown): value is string | number => isText(value) || typeof value === 'number';

const kinds = {
  customer_name_info: value => isRecord(value) && isText(value['customer_name']),
  certificate_registry: Array.isArray,
  certificate_type: isKey,
  certificate_id: isText,
  customer_type: Array.isArray,
  product_ids: Array.isArray,
  sub_name: isText,
  group_customer_type_name: isText,
  app_name_id: isKey,
  customer_brands: Array.isArray,
  industry: Array.isArray,
  contact_name: isText,
  contact_mobile: isText,
  contact_email: isText,
  biz_license: Array.isArray,
  attachments: Array.isArray,
  relationGroupValue: isRecord,
} satisfies Record<keyof ReportValues, (value: unknown) => boolean>;

const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  value === '' ||
  (typeof value === 'object' && Object.keys(value).length === 0);

const typed = Object.keys(kinds).filter(name => name !== 'customer_type' && name !== 'product_ids');

/** Type and business lines are filled in from the start, so alone they make no draft. */
const hasContent = (value: ReportValues) => typed.some(name => !isEmpty(value[name as keyof ReportValues]));

const fittingIn = (values: object) =>
  Object.fromEntries(
    Object.entries(values).filter(
      ([name, value]) => Object.hasOwn(kinds, name) && kinds[name as keyof typeof kinds](value),
    ),
  ) as ReportValues;

/** The stored draft; `undefined` if there is none or it can't be read. */
export async function readDraft(): Promise<ReportDraft | undefined> {
  const stored = await getObjectItem<Record<string, unknown>>(DRAFT_KEY, {});
  if (!isRecord(stored['value'])) return undefined;
  // The certificate's fields may stand in a record of their own.
  const value = fittingIn({...stored['value'], ...(stored['value']['certificate'] as object | undefined)});
  if (!hasContent(value)) return undefined;
  const {customerName, customerId, sale_id, draftDate} = stored;
  return {
    customerName: isText(customerName) ? customerName : undefined,
    customerId: isKey(customerId) ? customerId : undefined,
    sale_id: typeof sale_id === 'number' ? sale_id : undefined,
    draftDate: isText(draftDate) ? draftDate : '',
    value,
  };
}

let waiting: ReturnType<typeof setTimeout> | undefined;
const forget = () => clearTimeout(waiting);
// A waiting draft would otherwise be stored for the next user.
onUserReset(forget);

/** Saves the draft after a pause in typing. */
export function saveDraft(draft: Omit<ReportDraft, 'draftDate'>, onSaved: (date: Date) => void) {
  forget();
  if (!hasContent(draft.value)) return;
  waiting = setTimeout(() => {
    const now = new Date();
    const stored = {...draft, draftDate: writeDate(now, 'YYYY-MM-DD HH:mm')} satisfies ReportDraft;
    appStorage.setItem(DRAFT_KEY, JSON.stringify(stored)).then(
      () => onSaved(now),
      // After a failure the notice keeps the time of the last saved draft.
      () => {},
    );
  }, PAUSE);
}

export function removeDraft() {
  forget();
  appStorage.removeItem(DRAFT_KEY).catch(() => {});
}
