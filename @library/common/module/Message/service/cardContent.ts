import {errorReport} from '@library/common/monitoring';
import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {getQueryString} from '@library/common/http/query';
import {APP_LINK_SCHEMES, LINK_OPEN_ZORN_PAGE} from '@library/common/constants/identity';
import {openLink} from '@library/common/links';
import {isRecord} from '@library/core/isRecord';
import type {ImMessage} from '../im/protocol';

/** The host's own card, in the statistics. */
export const systemMessageCardCode = 'zornImServiceMessageCard';
/** The apps that lend cards of their own. */
export const messageCardSupportApps = ['marketing_service'];

export type MessageCardContent = {
  readonly title?: string;
  readonly description?: string;
  /** HTML from outside. */
  readonly richText?: string;
  readonly listData?: readonly {readonly label: string; readonly value: string}[];
  readonly buttonName?: string;
  readonly buttonUrl?: string;
  readonly messagePackageId?: string;
};

const TEXTS = ['title', 'description', 'richText', 'buttonName', 'buttonUrl', 'messagePackageId'] as const;

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
const isFullRow = (row: unknown): row is {label: string; value: string} =>
  isRecord(row) && isText(row['label']) && isText(row['value']);

/** What a card says; parts that aren't what they should be count as absent, but what lent cards read is kept. */
function readContent(text: unknown): MessageCardContent | undefined {
  const content: unknown = JSON.parse(String(text));
  if (!isRecord(content)) return undefined;
  const {listData} = content;
  return {
    ...content,
    ...Object.fromEntries(TEXTS.map(name => [name, isText(content[name]) ? content[name] : undefined])),
    listData: Array.isArray(listData) ? listData.filter(isFullRow) : undefined,
  };
}

/** A message's card, or nothing when there is none that can be read. */
export function cardContentOf(message: ImMessage, isFromTessal = false): MessageCardContent | undefined {
  try {
    return readContent(isFromTessal ? message.ext?.['kelsor_data'] : message.content);
  } catch (error) {
    const text = '解析 kelsor_data 失败';
    console.warn(text, message);
    const {serverId: messageId, content: messageContent} = message;
    errorReport(error, {position: 'MessageCard', message: text, messageId, messageContent});
    return undefined;
  }
}

/** Opens a card's link: web addresses and the app's own in the app, others where the phone has an app for them. */
export function openUrl(url: string) {
  if (!url) return;
  if (/^https?:\/\//.test(url)) {
    const query = getQueryString({url, page: 'OstrelCommonWebViewPage'});
    appEventBus.emit(GOTO_SCHEMA, `${APP_LINK_SCHEMES[0]}${LINK_OPEN_ZORN_PAGE}?${query}`);
  } else if (/^pordex(1478|3711)/.test(url)) appEventBus.emit(GOTO_SCHEMA, url);
  else openLink(url).catch(error => console.warn('openUrl', error));
}
