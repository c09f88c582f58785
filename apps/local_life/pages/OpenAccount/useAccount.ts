import type {Id} from '@library/core/id';
import {useOneAtATime} from '@library/shared/data';
import {useForm} from '@library/shared/forms';
import {call, isUnanswered, tellFailure, useSurely} from '@library/shared/http';
import {useState} from 'react';
import {merchantApi} from '../../merchants/detail';
import {storedSameCustomer} from '../../sameCustomer/stored';
import {
  type AccountBody,
  accountBody,
  type AccountContact,
  type AccountMerchant,
  contactsFrom,
  startValues,
} from './accountBody';
import {accountRules} from './accountRules';
import {accountApi} from './api';

/** The state of an account that has failed its review, and is to be opened anew. */
const ACCOUNT_REFUSED = 3;

const loadMerchant = (id: Id, saleType: unknown) => merchantApi.header(id, saleType === 'IS' ? 'IS' : 'OS');

/**
 * Uses `instead` after a refusal, because the user can fill that in. After a lost answer it fails, so that the page
 * offers another try.
 */
const unlessRefused = <Data>(request: Promise<Data>, instead: Data) =>
  request.catch((failure: unknown) => {
    if (isUnanswered(failure)) throw failure;
    return instead;
  });

/** Whether the merchant has an account that could be used again. */
const loadHistory = async (id: Id, name: string) =>
  (await call(accountApi.history, {name, opportunity_id: id}))?.has_adv_history === true;

/** Loads the first values of the form. */
export async function loadAccount(id: Id, saleType: unknown) {
  const known = loadMerchant(id, saleType).then(async merchant => ({
    merchant,
    hasHistory: !!merchant && (await unlessRefused(loadHistory(id, merchant.opportunity_name ?? ''), false)),
  }));
  const [{merchant, hasHistory}, contacts] = await Promise.all([
    known,
    unlessRefused(merchantApi.contacts(id), []),
  ]);
  return merchant && {id, saleType, merchant, hasHistory, contacts: contactsFrom(contacts)};
}

export type Opened = {
  id: Id;
  saleType: unknown;
  merchant: AccountMerchant;
  hasHistory: boolean;
  contacts: readonly AccountContact[];
};

/** The form for a merchant's account, and the function that opens it. */
export function useAccount({id, saleType, merchant, contacts, onOpened}: Opened & {onOpened: () => void}) {
  const merchantName = merchant.opportunity_name ?? '';
  const form = useForm(startValues(merchant, contacts));
  const sameCustomer = useForm(storedSameCustomer(merchant, merchantName));
  const [rules] = useState(() => accountRules(form, merchantName));
  /** A request that would use an existing account. It waits for the user's confirmation. */
  const [reused, setReused] = useState<AccountBody>();

  const openOnce = useSurely(
    (body: AccountBody, _before: unknown) => call(accountApi.open, body),
    async (_body, before) => {
      const now = await loadMerchant(id, saleType);
      return !!now && now.account_state !== before && now.account_state !== ACCOUNT_REFUSED;
    },
  );
  const [open, isOpening] = useOneAtATime(
    async (body: AccountBody) => {
      try {
        await openOnce(body, merchant.account_state);
      } catch (error) {
        return tellFailure(error);
      }
      setReused(undefined);
      return onOpened();
    },
    {sendsPage: true},
  );

  function submit() {
    const values = form.values();
    const advertiser = rules.advertiserOf(values.advertiser_id);
    const body = accountBody({id, merchant, values, sameCustomer: sameCustomer.values(), advertiser});
    if (advertiser === undefined) return open(body);
    return setReused({...body, company_name: body.name});
  }
  const dropReused = () => {
    setReused(undefined);
    form.set({advertiser_id: ''});
  };
  return {form, sameCustomer, rules, submit, open, isOpening, reused, dropReused};
}
