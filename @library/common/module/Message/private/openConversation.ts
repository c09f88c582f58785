import {userInstance} from '@library/common/session';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {type Action, useHostStore} from '@library/core/store';
import {useEffect, useRef} from 'react';
import {MessageRouteKey} from '../constants';
import {actions} from './slice';
import type {PrivateConversation} from './types';

const PAUSE = 1500;

/** Makes a conversation the open one, and loads the link to its web page. */
export async function activate(dispatch: (action: Action) => unknown, conversation: PrivateConversation) {
  const {businessLineId = 0, clientId, avatarUri} = conversation;
  const saleAvatarUri = await userInstance.getUserAvatarNotRedirect();
  dispatch(actions.updateActiveMessageClient({...conversation}));
  dispatch(actions.getMessageChatLink({businessLineId, clientId, saleAvatarUri, avatarUri}));
}

/** Gives a function that opens conversations. Of several quick presses only the first counts. */
export function useOpenConversation() {
  const {dispatch} = useHostStore();
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const {isInFront, check} = usePageInFront();
  const openedAt = useRef(-PAUSE);
  useEffect(() => {
    if (isInFront) openedAt.current = -PAUSE;
  }, [isInFront]);
  return async (conversation: PrivateConversation, delay = 0) => {
    const now = performance.now();
    if (now - openedAt.current < PAUSE) return;
    openedAt.current = now;
    await activate(dispatch, conversation);
    await new Promise(resolve => setTimeout(resolve, delay));
    const routeName = 'MessageChatLinkPage';
    if (check()) navigateNext({routeName, key: MessageRouteKey[routeName], params: conversation});
  };
}
