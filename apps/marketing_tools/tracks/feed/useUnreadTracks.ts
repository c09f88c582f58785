import {MessageUnreadCenter} from '@library/common/module/Message/forApps';
import {useEffect} from 'react';
import {store} from '../../store';
import {getUnreadCount} from '../../store/customers';
import {RadarActions} from '../../store/radar';

// After a failure, the host's next count follows within a minute.
const count = () => void getUnreadCount().catch(() => {});

/** Counts the unread tracks while the radar is shown, also when the host has found more of them. */
export function useUnreadTracks() {
  useEffect(() => {
    const subscription = MessageUnreadCenter.addUnreadChangeListener(({unreadTrack}) => {
      if ((unreadTrack ?? 0) > (store.getState().radar.unReadCount ?? 0)) count();
    });
    // The list loads at the same time, and brings what is new since the last visit.
    store.dispatch(RadarActions.startCount());
    count();
    return () => subscription.remove();
  }, []);
}
