import {DeviceUtils} from '@platform/device';
import {WebViewHelper} from '@platform/webView';
import {Platform} from 'react-native';

/** The user agent by which the maker's pages recognise the app. */
export function getUserAgentProps(): {userAgent: string} | {applicationNameForUserAgent: string} {
  const app = `ostapp/${DeviceUtils.getAppVersion()}`;
  return Platform.OS === 'android'
    ? {userAgent: `${WebViewHelper.ANDROID_DEFAULT_USER_AGENT} ${app}`}
    : {applicationNameForUserAgent: app};
}
