import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {type Contact, planApi} from './api';

const nobody: readonly Contact[] = [];

/** The merchant's contacts. No page waits for them: a visit can be read, changed and finished without them. */
export const useContacts = (merchant: Id | undefined) =>
  useRequest({
    request: () => planApi.contacts(merchant as Id),
    defaultData: nobody,
    trigger: [merchant],
    skip: !merchant,
  });
