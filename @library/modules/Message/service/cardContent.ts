import {errorReport} from '@library/common/monitoring';
import {appLink, type LinkRule, openLink, pageInApp} from '@library/common/links';
import {isRecord} from '@library/core/isRecord';
import type {ImMessage} from '../im/protocol';

/** The code of the host's own card in analytics. */
export const systemMessageCardCode = 'zornImServiceMessageCard';
/** The apps that lend cards of their own. */
export const messageCardSupportApps = ['marketing_service'];

export type MessageCardContent = {
  readonly title?: string;
  readonly description?: string;
  /** HTML from outside, which has to be read with `parseHtml`. */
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

/**
 * Reads the content of a card. Fields of the wrong type are left out; unknown ones stay, because lent cards may need
 * them.
 */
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

/** The content of a message's card; `undefined` if it can't be read. */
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

/** Opens the link of a card. Web addresses open in the app, also those of its own pages. */
export const openUrl = (url: string) =>
  void openLink(url, [pageInApp, webPageInApp]).catch(error => console.warn('openUrl', error));
