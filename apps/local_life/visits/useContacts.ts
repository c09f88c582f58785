import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {merchantApi, type MerchantContact} from '../merchants/detail';

const nobody: readonly MerchantContact[] = [];

/** The merchant's contacts. No page waits for them: a visit can be read, changed and finished without them. */
export const useContacts = (merchant: Id | undefined) =>
  useRequest({
    request: () => merchantApi.contacts(merchant as Id),
    defaultData: nobody,
    trigger: [merchant],
    skip: !merchant,
  });
