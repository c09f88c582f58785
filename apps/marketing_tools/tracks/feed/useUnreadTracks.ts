import {MessageUnreadCenter} from '@library/common/module/Message/forApps';
import {useEffect} from 'react';
import {store} from '../../store';
import {getUnreadCount} from '../../store/customers';

// After a failure, the host's next count follows within a minute.
const count = () => void getUnreadCount().catch(() => {});

/** Counts the unread tracks while the radar is shown, also when the host has found more of them. */
export function useUnreadTracks() {
  useEffect(() => {
    const subscription = MessageUnreadCenter.addUnreadChangeListener(({unreadTrack}) => {
      if ((unreadTrack ?? 0) > (store.getState().radar.unReadCount ?? 0)) count();
    });
    count();
    return () => subscription.remove();
  }, []);
}
