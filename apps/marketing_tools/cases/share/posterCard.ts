import {appStorage, userInstance} from '@library/common/session';
import {rememberUser} from '@library/core/userReset';
import {type PosterUser, posterUserOf} from '@library/shared/share';
import {type BusinessCard, cardApi} from '../../api';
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

/** The user's data for posters. If his card can't be loaded, those of the last one are used. */
export async function loadPosterUser(): Promise<PosterUser> {
  const {employeeId = ''} = userInstance.getInfo();
  const isSameUser = rememberUser();
  const card: BusinessCard = await cardApi.getCardDetail({employeeId}).catch(() => ({}));
  const isThere = Object.keys(card).length > 0;
  if (isThere && isSameUser()) void appStorage.setItem(KEY, JSON.stringify(card)).catch(() => {});
  return posterUserOf(isThere ? card : await storedCard(), toolImage);
}
