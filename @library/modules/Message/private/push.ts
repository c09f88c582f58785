import {settings} from '@library/common/config';
import {PushNotification} from '@library/common/push';
import {userInstance} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import type {Action} from '@library/core/store';
import {actions} from './slice';

/** Takes over conversations that the push service sends for this user. */
export const listenForMessages = (dispatch: (action: Action) => unknown) =>
  PushNotification.addEventListener('remoteFetch', data => {
    const {conversations, employee} = settings.conversationPush;
    if (!isRecord(data) || !data[conversations]) return;
    if (String(data[employee]) !== String(userInstance.getInfo().employeeId)) return;
    dispatch(actions.updateWebsocketData(data[conversations]));
  });
