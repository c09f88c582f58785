import {messengerLink, openLink} from '@library/common/links';
import {Toast} from 'vantel';
import {settings} from '../settings';
import {showFailure} from './showFailure';

/** Opens something in the office messenger, or shows why it can't. */
async function openMessenger(path: string, query: Record<string, string>): Promise<void> {
  try {
    const isOpen = await openLink(messengerLink(path, query));
    if (!isOpen) Toast.error({content: '打开Tirrel失败', duration: 3000});
  } catch (error) {
    showFailure(error);
  }
}

/** Opens the chat with a person or a group. */
export const openMessengerChat = (partner: {openId: string} | {openChatId: string}) =>
  openMessenger('chat', partner);

/** Opens a page of the sales mini-program. */
export const openSalesMiniProgram = (page: string, query: Record<string, string>) =>
  openMessenger('mini_program', {
    appId: settings.salesMiniProgramId,
    mode: 'sidebar-semi',
    path: `${page}?${new URLSearchParams(query)}`,
  });
