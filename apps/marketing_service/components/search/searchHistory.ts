import {createHistory, type History} from '@library/shared/search';

/** The stored texts; anything else than a list of texts is empty. */
function readTexts(text: string): readonly string[] {
  const stored: unknown = JSON.parse(text);
  return Array.isArray(stored) && stored.every(item => typeof item === 'string') ? stored : [];
}

type Options = {
  limit?: number;
  /** Logged if the stored history can't be read. */
  complaint?: string;
};

/** The user's latest searches, which the phone keeps until he signs out. */
export const createSearchHistory = (
  key: string,
  {limit = 10, complaint = 'ContentSearchHistoryKeysString Error'}: Options = {},
): History<string> =>
  createHistory<string>({
    key,
    limit,
    codec: {write: JSON.stringify, read: readTexts},
    onUnreadable: error => console.warn(complaint, error),
  });

const contentHistory = createSearchHistory('ContentSearchHistoryKeys');

/** The history of the library's search, which all its pages share. */
export const useSearchHistory = () => contentHistory;
