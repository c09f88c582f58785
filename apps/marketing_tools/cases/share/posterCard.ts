import {appStorage, userInstance} from '@library/common/session';
import {rememberUser} from '@library/core/userReset';
import {call} from '@library/shared/http';
import {type PosterUser, posterUserOf} from '@library/shared/share';
import {API, type BusinessCard} from '../../api';
import {toolImage} from '../../constants/addresses';

const KEY = 'employeeCardInfo';

async function storedCard(): Promise<BusinessCard> {
  try {
    const stored: unknown = JSON.parse((await appStorage.getItem(KEY)) ?? '{}');
    return typeof stored === 'object' && stored ? stored : {};
  } catch {
    return {};
  }
}

/** The user as posters show him: by the card that was seen last, if there is no newer one to be had. */
export async function loadPosterUser(): Promise<PosterUser> {
  const {employeeId = ''} = userInstance.getInfo();
  const isSameUser = rememberUser();
  const operation = userInstance.isAuditorRole ? API.getAuditorCardDetail : API.getCardDetail;
  const card = await call(operation, {employeeId}).catch(() => undefined);
  if (card && isSameUser()) void appStorage.setItem(KEY, JSON.stringify(card)).catch(() => {});
  return posterUserOf(card ?? (await storedCard()), toolImage);
}
