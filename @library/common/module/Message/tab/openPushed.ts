import {parseAppLink, takeLinks} from '@library/common/links';
import appEventBus from '@library/core/eventBus';
import {useEffect, useEffectEvent} from 'react';
import {MessageRouteKey, PUSH_TO_REMINDER} from '../constants';
import type {MessagePushParams} from '../private/types';
import {collectImPushClick} from '../tracking';

const PAGES = ['MessagePage', 'MessagePageNew'];

/** Opens the conversation that a push message names, if it names all of it. */
function openPushed(params: MessagePushParams) {
  const {fromType, isService, conversationId, conversationShortId} = params;
  if (fromType !== PUSH_TO_REMINDER) return;
  // Keys of their own: the page of another conversation may be open.
  if (isService === '1' && conversationId && conversationShortId) {
    collectImPushClick({from: PUSH_TO_REMINDER});
    appEventBus.appNavigate({
      appKey: 'ostrel_app',
      routeName: 'SystemMessagePage',
      key: `${MessageRouteKey.SystemMessagePage}-${conversationId}`,
      params: {fromPush: true, id: conversationId, shortId: conversationShortId},
    });
    return;
  }
  const {clientId, businessLineId, avatarUri, clientName} = params;
  if (!clientId || !businessLineId || !avatarUri || !clientName) return;
  appEventBus.appNavigate({
    appKey: 'ostrel_app',
    routeName: 'PersonalMessagePage',
    key: `${MessageRouteKey.PersonalMessagePage}-${clientId}`,
    params,
  });
}

/** By the record that the page was opened with: its list is drawn anew each time its tab is chosen. */
const followed = new WeakSet<MessagePushParams>();

/** Opens what the page was opened for, once, and what links name from then on. */
export function usePushedConversations(params: MessagePushParams) {
  const begin = useEffectEvent(() => {
    if (!followed.has(params)) openPushed(params);
    followed.add(params);
  });
  useEffect(() => {
    begin();
    return takeLinks(link => {
      const {appKey, routeName = '', params: found} = parseAppLink(link) ?? {};
      const named: MessagePushParams = {...found};
      const isMine =
        appKey === 'ostrel_app' && PAGES.includes(routeName) && named.fromType === PUSH_TO_REMINDER;
      if (isMine) openPushed(named);
      return isMine;
    });
  }, []);
}
