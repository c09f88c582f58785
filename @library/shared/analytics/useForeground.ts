/*
 * Lets React components render again when the app comes to the front or leaves it, by reading the
 * state of the platform on each change.
 */
import {useSyncExternalStore} from 'react';
import {AppState} from 'react-native';

/**
 * Stands outside the hook so that it stays the same function: React subscribes anew whenever it
 * gets another one.
 */
const subscribe = (listener: () => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};

/** Whether the app is in the foreground. */
export const useForeground = (): boolean =>
  useSyncExternalStore(subscribe, () => AppState.currentState === 'active');
