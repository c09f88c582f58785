import {collectAppLinkOpen} from '@library/common/analytics';
import {parseAppLink} from '@library/common/links/appLink';
import {offerLink} from '@library/common/links/incoming';
import {PushNotification} from '@library/common/push';
import {userInstance} from '@library/common/session';
import appEventBus, {GOTO_SCHEMA, LOGIN_END_EVENT, routeFromOutside} from '@library/core/eventBus';
import {Linking} from 'react-native';

/** A link that came before anybody was signed in. */
let waiting: string | undefined;

function openAppLink(link: unknown) {
  if (typeof link !== 'string' || !link) return;
  if (!userInstance.getInfo().employeeId) {
    waiting = link;
    return;
  }
  if (offerLink(link)) return;
  const request = parseAppLink(link);
  if (request) {
    collectAppLinkOpen(link, {...request.params});
    appEventBus.appNavigate(routeFromOutside(request));
  } else console.warn('Nothing opens this link');
}

/** The one place that opens links: of pages, pushes, scans, other apps, and the one that started the app. */
export function listenForLinks() {
  appEventBus.addEventListener(GOTO_SCHEMA, openAppLink);
  Linking.addEventListener('url', ({url}) => openAppLink(url));
  PushNotification.addEventListener('notificationOpened', data => openAppLink(data?.o_url));
  appEventBus.addEventListener(LOGIN_END_EVENT, () => {
    const link = waiting;
    waiting = undefined;
    openAppLink(link);
  });
  Linking.getInitialURL().then(openAppLink, () => {});
}
