import {HeaderBar} from '@library/components';
import {useEffect} from 'react';
import {useUnread} from '../unread/useUnread';
import {ChatSdkWebView} from './ChatSdkWebView';
import {useImService} from './ImService';

/** Runs the connection to the IM cloud, and updates the unread counts on the tabs. */
export function ImConnection() {
  const {unreadIM, unreadSysMsg, unreadTrack} = useUnread();
  useEffect(() => {
    HeaderBar.setBadge('MessagePage', unreadSysMsg || unreadIM !== 0);
    HeaderBar.setBadge('CustomerTrends', unreadTrack || undefined);
  }, [unreadIM, unreadSysMsg, unreadTrack]);
  return <ChatSdkWebView bridge={useImService().chatSdkBridge} />;
}
