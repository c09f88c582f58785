import {HeaderBar} from '@library/components';
import {useEffect} from 'react';
import {useUnread} from '../unread/useUnread';
import {ChatSdkWebView} from './ChatSdkWebView';
import {useImService} from './ImService';

/** The app's line to the IM cloud, and the badges of the tabs that tell of messages, whichever is open. */
export function ImConnection() {
  const {unreadIM, unreadSysMsg, unreadTrack} = useUnread();
  useEffect(() => {
    HeaderBar.setBadge('MessagePage', unreadSysMsg || unreadIM !== 0);
    HeaderBar.setBadge('CustomerTrends', unreadTrack || undefined);
  }, [unreadIM, unreadSysMsg, unreadTrack]);
  return <ChatSdkWebView bridge={useImService().chatSdkBridge} />;
}
