import {useEffect, useState} from 'react';
import {BackHandler} from 'react-native';
import {Toast} from 'vantel';

/** While a report is on its way nobody touches or leaves the page: what becomes of it is shown there. */
export function useSubmitNotice() {
  const [isSending, setSending] = useState(false);
  useEffect(() => {
    if (!isSending) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => listener.remove();
  }, [isSending]);

  return async (send: () => Promise<unknown>) => {
    const toast = Toast.loading({content: '报备提交中', duration: 0, mask: true});
    setSending(true);
    try {
      await send();
    } finally {
      // Not the one that tells of a failure.
      Toast.remove(toast);
      setSending(false);
    }
  };
}
