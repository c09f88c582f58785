import {isRecord} from '@library/core/isRecord';
import {createHistory} from '@library/shared/search';
import type {Found} from '../../api/search';

/** A result that the user has opened. A plan is searched for by its id: many have the same name. */
export type Opened = Found & {searchId?: true};

const isOpened = (entry: unknown) => isRecord(entry) && typeof entry['name'] === 'string';

export const openedResults = createHistory<Opened>({
  key: 'AGENT_HISTORY_SEARCH',
  limit: 8,
  isSame: (one, other) => one.name === other.name,
  codec: {
    write: JSON.stringify,
    read: text => [JSON.parse(text)].flat().filter(isOpened),
  },
});
