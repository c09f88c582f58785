import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import type {useCapture} from '@library/shared/share';
import {type BusinessCard, cardApi} from '../../api';
import {isPictureThere} from '../../components/isPictureThere';
import {toolImage} from '../../constants/addresses';
import {CARD_WIDTH, CardPoster} from '../CardPoster';
import {loadCompanies} from '../companies';
import {loadOwnCard} from '../loadOwnCard';
import {cardPicture} from '../model';
import {defaultAvatar} from '../picture';

const SHORT = 60;

/** The beginning of the employee's introduction, on one line. */
export const briefIntro = (introDesc = '') =>
  introDesc
    .replace(/<br\s*\/?>|\s+/g, ' ')
    .trim()
    .slice(0, SHORT);

async function avatarFor(card: BusinessCard, employeeId: Id, onLack: () => void): Promise<string> {
  const own = userInstance.isAuditorRole
    ? userInstance.getUserAvatar()
    : cardPicture(card) || (await userInstance.getUserAvatarNotRedirect(employeeId));
  if (own && (await isPictureThere(own))) return own;
  if (own) onLack();
  return defaultAvatar.uri ?? '';
}

/**
 * A picture file of the user's card as it is now; `undefined` if the page was left meanwhile. `onLack` is called if a
 * part couldn't be loaded.
 */
export async function drawCardPoster(
  take: ReturnType<typeof useCapture>['take'],
  employeeId: Id,
  g: string,
  onLack: () => void,
) {
  const [card, {fileId}, {introDesc}] = await Promise.all([
    loadOwnCard(),
    cardApi.getMiniProgramCode({employeeId, g}),
    // The poster can do without the introduction.
    cardApi.getCardIntroduction({employeeId}).catch(() => {
      onLack();
      return {introDesc: ''};
    }),
    loadCompanies(),
  ]);
  if (!fileId) throw new Error('The card has no code');
  return take(
    <CardPoster
      card={card}
      avatar={await avatarFor(card, employeeId, onLack)}
      miniProgramCode={toolImage(fileId)}
      bizCardBriefIntro={briefIntro(introDesc)}
    />,
    {width: CARD_WIDTH},
  );
}
