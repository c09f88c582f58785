import {MessageUnreadCenter} from '@library/common/module/Message/forApps';
import {HeaderBar} from '@library/components';
import {useEffect} from 'react';
import {store} from '../../store';
import {getUnreadCount} from '../../store/customers';

// What can't be counted now is counted by the host within a minute.
const count = () => void getUnreadCount().catch(() => {});

/** While the radar is shown, its tab and its feed know how many tracks are unread. */
export function useUnreadTracks() {
  useEffect(() => {
    const subscription = MessageUnreadCenter.addUnreadChangeListener(({unreadTrack}) => {
      const unread = unreadTrack ?? 0;
      HeaderBar.setBadge('CustomerTrends', unread || undefined);
      if (unread > (store.getState().radar.unReadCount ?? 0)) count();
    });
    count();
    return () => subscription.remove();
  }, []);
}
