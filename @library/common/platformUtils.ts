import {safeArea} from '@platform/screen/safeArea';
import {isOnline} from '@platform/network';
import {compareVersions} from '@platform/versions';
import {DeviceUtils} from '@platform/device';
import {Dimensions, Platform} from 'react-native';

export {safeBottom} from '@platform/screen/safeArea';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';

/** The window at the start. What is drawn asks `useWindowDimensions`, which follows a phone that is folded or turned. */
export const {width: windowWidth, height: windowHeight} = Dimensions.get('window');

/** For reckoning. Styles take `safeBottom`, which changes with the phone. */
export const SAFE_AREA_CONSTANTS = {
  get header_height() {
    return safeArea.top;
  },
  get bottom_height() {
    return safeArea.bottom;
  },
};

/** The text for a failed call: that there is no network, or the given one. */
export const networkCommonCheckAndSolution = (text = ''): string =>
  isOnline() ? text : '网络异常，请检查网络';

export const isHttpResource = (text: unknown): text is string =>
  typeof text === 'string' && /^https?:\/\//i.test(text);

const rules: Record<string, (difference: number) => boolean> = {
  '>=': difference => difference >= 0,
  '<=': difference => difference <= 0,
  '>': difference => difference > 0,
  '<': difference => difference < 0,
  '=': difference => difference === 0,
};

/** Whether the app's version fits a rule such as ">=5.1.0". */
export function compareAppVersionWithRuleString(rule: string): boolean {
  const [, comparator = '=', version] = /^\s*(>=|<=|>|<|=)?\s*([\d.]+)\s*$/.exec(rule) ?? [];
  return (
    version !== undefined && !!rules[comparator]?.(compareVersions(DeviceUtils.getAppVersion(), version))
  );
}
