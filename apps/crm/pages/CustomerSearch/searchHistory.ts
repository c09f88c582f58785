import {createHistory} from '@library/shared/search';
import {Toast} from 'vantel';

/** Stored data that aren't a list of texts count as an empty history. */
function read(text: string): readonly string[] {
  const stored: unknown = JSON.parse(text);
  const isHistory = Array.isArray(stored) && stored.every(one => typeof one === 'string');
  return isHistory ? [...new Set<string>(stored)] : [];
}

export const searchHistory = createHistory<string>({
  key: 'CRM_CUSTOMER_HISTORY_SEARCH_KEY',
  codec: {write: JSON.stringify, read},
  onUnreadable: error => void Toast.error(error instanceof Error ? error.message : String(error)),
});
