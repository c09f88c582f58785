import type * as ReactNative from 'react-native';
import {installedSettings} from './settings';

/** The host is the Android app, unless the setting `system` says "ios". */
const OS = installedSettings['system'] === 'ios' ? 'ios' : 'android';

export const Platform = {
  OS,
  Version: 33,
  isTesting: false,
  select: (choices: Record<string, unknown>) => choices[OS] ?? choices['native'] ?? choices['default'],
} as unknown as typeof ReactNative.Platform;
