import {isRecord} from '@library/core/isRecord';
import {ownNames} from '../../app/ownNames';

/** The types of messages that the analysis pages send to the app. */
export const H5EventType = ownNames([
  'BRAND_LANDSCAPE',
  'BRAND_PORTRAIT',
  'BRAND_TIPS',
  'BRAND_DOWNLOAD_UNHANDLE',
  'DAILY_JUMP_2_SALE',
  'DAILY_JUMP_2_AUDIT',
  'DAILY_JUMP_2_COMPANY_DETAILS',
  'DAILY_JUMP_2_COMPANY_LIST',
  'DAILY_BACK',
  'INDUSTRY_LANDSCAPE',
  'INDUSTRY_PORTRAIT',
  'INDUSTRY_DOWNLOAD_UNHANDLE',
  'NAVIGATE_2_COMMON_PAGE',
  'AUDIT_BACK',
  'JUMP_2_REPORT_CREATE',
  'JUMP_2_FOLLOW_RECORD_LIST',
  'JUMP_2_CREATE_FOLLOW_RECORD',
  'JUMP_2_REPORT_DETAIL',
  'JUMP_2_REPORT_HISTORY',
  'REPORT_CREATE_BACK',
  'JUMP_2_CLUE_DETAIL',
  'LIST_JUMP_2_CREATE_FOLLOW_RECORD',
  'FOLLOW_RECORD_LIST_BACK_COMPANY_DETAILS',
]);
export type H5EventType = keyof typeof H5EventType;

type Entries = Readonly<Record<string, unknown>>;

/** A handler for each type of message. `data` is the message's record, empty if it has none. */
export type MessageHandlers = {readonly [Type in H5EventType]?: (data: Entries) => void};

/**
 * Does what the page asks for; a message that isn't for this page does nothing. Says whether it could be read: web
 * views carry other messages, too, but all of them are JSON.
 */
export function handleMessage(text: string, handlers: MessageHandlers): boolean {
  let message: unknown;
  try {
    message = JSON.parse(text);
  } catch {
    return false;
  }
  if (!isRecord(message)) return true;
  const {type, data} = message;
  if (typeof type === 'string' && Object.hasOwn(handlers, type)) {
    handlers[type as H5EventType]?.(isRecord(data) && !Array.isArray(data) ? data : {});
  }
  return true;
}
