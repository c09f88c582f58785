import {useSyncExternalStore} from 'react';
import {AppState} from 'react-native';

const subscribe = (listener: () => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};

/** Whether the user has the app before him, not another one. */
export const useForeground = (): boolean =>
  useSyncExternalStore(subscribe, () => AppState.currentState === 'active');
