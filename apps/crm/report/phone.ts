/*
 * Has the back end check a contact's phone number for a customer and turns the outcome, even a
 * failed call, into a text to show or `undefined`.
 */
import {call, failureText} from '@library/shared/http';
import {reportApi} from '../api/report';

export const CONTACT_MOBILE_VERIFY_STATUS = {IGNORE: 0, PASS: 1, WARN: 2, FAIL: 3} as const;

const FAILED = '手机号校验失败';

/** The reason why the contact's phone number isn't valid; `undefined` if it is. */
export async function phoneFault(phone: string, customerName: string): Promise<string | undefined> {
  try {
    const {verify_status_code, reason, needWindowWarn, windowWarnContent} =
      (await call(reportApi.customerPhoneCheck, {phone, customerName}, {quiet: true})) ?? {};
    // An answer without a numeric status counts as a fault, so an unchecked number can't pass.
    if (typeof verify_status_code !== 'number') return FAILED;
    // Comes before the status, so a wanted warning is returned even for PASS.
    if (needWindowWarn && windowWarnContent) return windowWarnContent;
    return verify_status_code === CONTACT_MOBILE_VERIFY_STATUS.FAIL ? reason || FAILED : undefined;
  } catch (error) {
    return failureText(error, FAILED);
  }
}
