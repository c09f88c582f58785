import type * as ReactNative from 'react-native';

/** The host is the Android app. */
export const Platform = {
  OS: 'android',
  Version: 33,
  isTesting: false,
  select: (choices: Record<string, unknown>) => choices['android'] ?? choices['native'] ?? choices['default'],
} as unknown as typeof ReactNative.Platform;
