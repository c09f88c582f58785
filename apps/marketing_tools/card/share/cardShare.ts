import type {ShareOptions} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import {API, type BusinessCard} from '../../api';
import {toolPage} from '../../constants/addresses';
import {companyRegistry} from '../companies';
import {cardPicture} from '../model';

/** The page on which customers see the card of the employee with this token. */
export const cardPage = (g: string) =>
  `${toolPage('common/pages/home/index')}?scene=${encodeURIComponent(`g=${g}`)}`;

/** The picture on the card that is sent in the messenger. */
export async function requestCardCover(card: BusinessCard, employeeId: Id): Promise<string> {
  const {shareTemplateId} = companyRegistry.getInfo(card.businessType);
  const {employeeName = '', position = '', company = ''} = card;
  const avatar = cardPicture(card) || (await userInstance.getUserAvatarNotRedirect(employeeId));
  const cover = await call(API.getCoverImage, {
    templateId: shareTemplateId,
    dynamicParams: {d14429: avatar, d01837: employeeName, d63108: position, d99838: company},
    format: 'PNG',
  });
  return cover?.imgUrl || avatar;
}

/** A friend gets the mini program, all others get the web page. */
export function cardShare(
  type: 'weixin' | 'timeline' | 'system',
  {employeeName, position}: BusinessCard,
  g: string,
  cover: string | undefined,
): ShareOptions {
  const isForFriend = type === 'weixin';
  const logo = toolPage('images/app-logo.png');
  return {
    mode: isForFriend ? 'mini_app' : 'WebPage',
    type,
    title: '您好，这是我的名片请惠存',
    text: [employeeName, position, '竭诚为您服务'].filter(Boolean).join('，'),
    miniAppPath: `pages/home/index?scene=g%3D${g}`,
    url: cardPage(g),
    image: cover,
    timeLineImage: logo,
    thumbImage: isForFriend ? cover : logo,
  };
}
