import {parseAppLink, takeLinks} from '@library/common/links';
import appEventBus from '@library/core/eventBus';
import {getCurrentRoute, type NavState, type PageEntry} from '@library/core/navigation';
import {useHostStore} from '@library/core/store';
import {useEffect, useEffectEvent} from 'react';
import {MessageRouteKey, PUSH_TO_REMINDER} from '../constants';
import type {MessagePushParams} from '../private/types';
import {collectImPushClick} from '../tracking';

const PAGES = ['MessagePage', 'MessagePageNew'];

/** Opens the conversation that a push message names, if all necessary parameters are there. */
function openPushed(params: MessagePushParams) {
  const {fromType, isService, conversationId, conversationShortId} = params;
  if (fromType !== PUSH_TO_REMINDER) return;
  // The page gets a key of its own, because that of another conversation may be open.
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

/** Whether the page is that conversation. A second page of it would only be in the user's way back. */
const shows = (
  {routeName, params}: PageEntry,
  {isService, conversationId, clientId}: MessagePushParams,
): boolean =>
  isService === '1'
    ? routeName === 'SystemMessagePage' && String(params['id']) === conversationId
    : routeName === 'MessageChatLinkPage' && String(params['clientId']) === clientId;

/**
 * The parameters that were followed already: the page is drawn anew with the same ones each time that its tab is
 * chosen.
 */
const followed = new WeakSet<MessagePushParams>();

/** Opens the conversation in the page's parameters once, and those in later links. */
export function usePushedConversations(params: MessagePushParams) {
  const {getState} = useHostStore();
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
      const {nav} = getState() as {nav: NavState};
      if (isMine && !shows(getCurrentRoute(nav), named)) openPushed(named);
      return isMine;
    });
  }, [getState]);
}
