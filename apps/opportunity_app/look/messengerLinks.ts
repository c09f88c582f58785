import {settings as hostSettings} from '@library/common/config';
import {openLink} from '@library/common/links';
import {Toast} from 'vantel';
import {settings} from '../settings';
import {showFailure} from './showFailure';

/** Opens a place in the office messenger, or says that it can't. */
async function openMessenger(path: string, query: Record<string, string>): Promise<void> {
  try {
    const isOpen = await openLink(`${hostSettings.messengerHost}${path}?${new URLSearchParams(query)}`);
    if (!isOpen) Toast.error({content: '打开Tirrel失败', duration: 3000});
  } catch (error) {
    showFailure(error);
  }
}

/** With a person, by what the messenger knows him, or with a group. */
export const openMessengerChat = (partner: {openId: string} | {openChatId: string}) =>
  openMessenger('/client/chat/open', partner);

/** A page of the sales mini-program, beside the one that is open now. */
export const openSalesMiniProgram = (page: string, query: Record<string, string>) =>
  openMessenger('/client/mini_program/open', {
    appId: settings.salesMiniProgramId,
    mode: 'sidebar-semi',
    path: `${page}?${new URLSearchParams(query)}`,
  });
