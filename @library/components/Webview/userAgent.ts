import {DeviceUtils} from '@platform/device';
import {WebViewHelper} from '@platform/webView';
import {Platform} from 'react-native';

/** By this the maker's pages know that the app shows them. */
export function getUserAgentProps(): {userAgent: string} | {applicationNameForUserAgent: string} {
  const app = `ostapp/${DeviceUtils.getAppVersion()}`;
  return Platform.OS === 'android'
    ? {userAgent: `${WebViewHelper.ANDROID_DEFAULT_USER_AGENT} ${app}`}
    : {applicationNameForUserAgent: app};
}
