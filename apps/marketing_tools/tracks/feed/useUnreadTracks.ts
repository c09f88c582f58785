import {MessageUnreadCenter} from '@library/common/module/Message/forApps';
import {HeaderBar} from '@library/components';
import {useEffect} from 'react';
import {store} from '../../store';
import {getUnreadCount} from '../../store/customers';

// After a failure, the host's next count follows within a minute.
const count = () => void getUnreadCount().catch(() => {});

/** Counts the unread tracks for the tab and the feed, while the radar is shown. */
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
