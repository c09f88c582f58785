import {checkNotificationPermission, watchNotificationPermission} from '@library/common/push';
import {useEffect, useState} from 'react';
import {AppState, Linking} from 'react-native';
import {Tips} from 'vantel';
import {collectMessageAuthTipsClick, collectMessageAuthTipsExposure} from './tracking';

/** Asks the user to allow notifications, as long as they aren't allowed. */
export function NotificationTip() {
  const [isAllowed, setAllowed] = useState(true);
  useEffect(() => {
    const check = async () => {
      const answer = await checkNotificationPermission();
      if (!answer) collectMessageAuthTipsExposure();
      setAllowed(answer);
    };
    void check();
    // The user may have changed it in the settings.
    const subscription = AppState.addEventListener('change', state => void (state === 'active' && check()));
    const stop = watchNotificationPermission(() => void check());
    return () => {
      subscription.remove();
      stop();
    };
  }, []);
  if (isAllowed) return null;
  return (
    <Tips
      color="orange"
      text="不想错过重要信息，点击开启消息通知"
      showDetailsIcon
      detailsText="去设置"
      onDetailsPress={() => {
        collectMessageAuthTipsClick();
        void Linking.openSettings();
      }}
    />
  );
}
