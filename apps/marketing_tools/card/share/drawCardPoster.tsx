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

const avatarOf = async (card: BusinessCard, employeeId: Id) =>
  userInstance.isAuditorRole
    ? userInstance.getUserAvatar()
    : cardPicture(card) || userInstance.getUserAvatarNotRedirect(employeeId);

/**
 * A picture file of the user's card as it is now; without one if the page was left meanwhile. It isn't whole if the
 * avatar or the introduction couldn't be loaded.
 */
export async function drawCardPoster(take: ReturnType<typeof useCapture>['take'], employeeId: Id, g: string) {
  const [card, {fileId}, introduction] = await Promise.all([
    loadOwnCard(),
    cardApi.getMiniProgramCode({employeeId, g}),
    cardApi.getCardIntroduction({employeeId}).catch(() => undefined),
    loadCompanies(),
  ]);
  if (!fileId) throw new Error('The card has no code');
  const avatar = await avatarOf(card, employeeId);
  const hasAvatar = !!avatar && (await isPictureThere(avatar));
  const file = await take(
    <CardPoster
      card={card}
      avatar={hasAvatar ? avatar : (defaultAvatar.uri ?? '')}
      miniProgramCode={toolImage(fileId)}
      bizCardBriefIntro={briefIntro(introduction?.introDesc)}
    />,
    {width: CARD_WIDTH},
  );
  return {file, isWhole: !!introduction && hasAvatar === !!avatar};
}
