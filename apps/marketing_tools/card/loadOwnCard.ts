import {appStorage, userInstance} from '@library/common/session';
import {rememberUser} from '@library/core/userReset';
import type {CallOptions} from '@library/shared/http';
import {type BusinessCard, cardApi} from '../api';

const KEY = 'employeeCardInfo';

const isThere = (card: object) => Object.keys(card).length > 0;

/** The signed-in employee's card. It is stored for `ownCardOrLast`. */
export async function loadOwnCard(options?: CallOptions): Promise<BusinessCard> {
  const {employeeId = ''} = userInstance.getInfo();
  const isSameUser = rememberUser();
  const card = await cardApi.getCardDetail({employeeId}, options);
  if (isThere(card) && isSameUser()) void appStorage.setItem(KEY, JSON.stringify(card)).catch(() => {});
  return card;
}

async function storedCard(): Promise<BusinessCard> {
  try {
    const stored: unknown = JSON.parse((await appStorage.getItem(KEY)) ?? '{}');
    return typeof stored === 'object' && stored ? stored : {};
  } catch {
    return {};
  }
}

/** The card, or if it can't be loaded, as it was last. Fails if there is none of both. */
export async function ownCardOrLast(): Promise<BusinessCard> {
  const newest = loadOwnCard();
  const card = await newest.catch(storedCard);
  if (isThere(card)) return card;
  return newest;
}
