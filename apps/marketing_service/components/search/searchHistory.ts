import {createHistory, type History} from '@library/shared/search';

/** Only a list of texts is one. */
function readTexts(text: string): readonly string[] {
  const stored: unknown = JSON.parse(text);
  return Array.isArray(stored) && stored.every(item => typeof item === 'string') ? stored : [];
}

type Options = {
  limit?: number;
  /** Logged when what is stored can't be read. */
  complaint?: string;
};

/** The keywords that the user has searched for last, kept on the phone until he signs out. */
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

/** Those of the library's search, the same on all of its pages. */
export const useSearchHistory = () => contentHistory;
