import {useSyncExternalStore} from 'react';
import {MessageUnreadCenter, type UnreadCounts} from './MessageUnreadCenter';

let seen = MessageUnreadCenter.getUnread();

function subscribe(changed: () => void) {
  const subscription = MessageUnreadCenter.addUnreadChangeListener(counts => {
    seen = counts;
    changed();
  });
  return () => subscription.remove();
}

const read = () => {
  const now = MessageUnreadCenter.getUnread();
  const isSame = (Object.keys(now) as (keyof UnreadCounts)[]).every(name => now[name] === seen[name]);
  if (!isSame) seen = now;
  return seen;
};

export const useUnread = (): UnreadCounts => useSyncExternalStore(subscribe, read);

export const hasUnread = ({unreadIM, unreadSysMsg, unreadTrack}: UnreadCounts) =>
  unreadIM + unreadSysMsg + (unreadTrack ?? 0) > 0;
