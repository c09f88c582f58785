import {fetchCaller} from '@library/common/http';
import {GET_WEBSITE_INFO} from '@library/common/http/paths';
import {errorReport} from '@library/common/monitoring';
import {changeObjectItem, getObjectItem} from '@library/common/session/storage';
import {isRecord} from '@library/core/isRecord';
import {rememberUser} from '@library/core/userReset';
import {type BizType, bizTypeDesc, bizTypes} from '../bizTypes';

export type ScanHistoryEntry = {
  timestamp: number;
  type: BizType;
  /** The scanned text, and the address that was opened. */
  url: string;
  realUrl: string;
  title: string;
  description?: string | undefined;
};

export type ScanRecord = Omit<ScanHistoryEntry, 'title' | 'timestamp'> & {timestamp?: number};

/** The key of the history, which is removed at sign-out. */
const KEY = 'SCAN_HISTORY_STORAGE_KEY';
const MOST = 100;
const TIME_FOR_TITLE = 5000;

/** The title of a web page; null if it is unknown. */
export const getWebInfo = (url: string): Promise<{title?: string} | null> =>
  fetchCaller.post(GET_WEBSITE_INFO, {url}, {timeout: TIME_FOR_TITLE, isUnasked: true}).catch(() => null);

async function titleOf({type, url, description}: ScanRecord): Promise<string> {
  const kind = bizTypeDesc[type];
  if (type !== bizTypes.h5) return description ? `${kind}-${description}` : kind;
  const title = (await getWebInfo(url))?.title;
  return title ? `${kind}: ${title}` : kind;
}

const byTime = (one: ScanHistoryEntry, other: ScanHistoryEntry) => other.timestamp - one.timestamp;

const entriesOf = (stored: unknown): ScanHistoryEntry[] =>
  Array.isArray(stored) ? stored.filter(isRecord as (entry: unknown) => entry is ScanHistoryEntry) : [];

/** The last hundred scanned codes, the newest first. */
export const ScanHistoryStore = {
  getHistory: async () => entriesOf(await getObjectItem(KEY, [])),

  /** Adds a code. True if that has worked. */
  async pushHistory(scanned: ScanRecord): Promise<boolean> {
    const isSameUser = rememberUser();
    const timestamp = scanned.timestamp ?? Date.now();
    const entry = {...scanned, timestamp, title: await titleOf(scanned)};
    // Loading the title takes time, in which another user may have signed in.
    if (!isSameUser()) return false;
    try {
      await changeObjectItem<ScanHistoryEntry[]>(KEY, [], stored =>
        isSameUser() ? [entry, ...entriesOf(stored)].toSorted(byTime).slice(0, MOST) : stored,
      );
      return isSameUser();
    } catch (error) {
      errorReport(error, {position: 'ScanHistoryStore'});
      return false;
    }
  },
};
