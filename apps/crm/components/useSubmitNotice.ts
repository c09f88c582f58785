import {useEffect, useState} from 'react';
import {BackHandler} from 'react-native';
import {Toast} from 'vantel';

/** Blocks the page while a report is being sent, because the result is shown there. */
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
      // Removes this toast only: `send` may have shown another one for a failure.
      Toast.remove(toast);
      setSending(false);
    }
  };
}
