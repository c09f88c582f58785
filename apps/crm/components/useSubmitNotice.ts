import {usePageInFront} from '@library/core/navigation';
import {useEffect, useState} from 'react';
import {BackHandler} from 'react-native';
import {Toast} from 'vantel';

/** Blocks the page while a report is being sent, because the result is shown there. Other pages stay free. */
export function useSubmitNotice() {
  const [isSending, setSending] = useState(false);
  const {isInFront} = usePageInFront();
  const isBlocked = isSending && isInFront;
  useEffect(() => {
    if (!isBlocked) return;
    const toast = Toast.loading({content: '报备提交中', duration: 0, mask: true});
    const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => {
      // Removes this toast only: there may be another one for a failure.
      Toast.remove(toast);
      listener.remove();
    };
  }, [isBlocked]);

  return async (send: () => Promise<unknown>) => {
    setSending(true);
    try {
      await send();
    } finally {
      setSending(false);
    }
  };
}
