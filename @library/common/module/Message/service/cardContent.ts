import {errorReport} from '@library/common/monitoring';
import {appLink, type LinkRule, openLink} from '@library/common/links';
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

const webPageInApp: LinkRule = url =>
  /^https?:\/\//.test(url) ? appLink('OstrelCommonWebViewPage', {url}) : undefined;

/** Opens a card's link: web addresses in the app, too. */
export const openUrl = (url: string) =>
  void openLink(url, [webPageInApp]).catch(error => console.warn('openUrl', error));
