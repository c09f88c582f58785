import type * as ReactNative from 'react-native';
import {isIPhone} from './whichPhone';

/** A computer runs the app of Android phones. */
const OS = isIPhone ? 'ios' : 'android';

export const Platform = {
  OS,
  Version: 33,
  isTesting: false,
  select: (choices: Record<string, unknown>) => choices[OS] ?? choices['native'] ?? choices['default'],
} as unknown as typeof ReactNative.Platform;
