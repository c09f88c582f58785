import {checkInnerNetState} from '@library/common/innerNet';
import {logger} from '@library/common/monitoring';
import {isMakerUrl, originOf, withoutSession} from '@library/common/security/makerUrl';
import {WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps} from '@platform/webView';
import {Linking, StyleSheet} from 'react-native';
import {colors, fonts, Text} from 'vantel';
import {getUserAgentProps} from './userAgent';
import {useWebHeader} from './useWebHeader';

export type WebViewProps = Omit<PhoneWebViewProps, 'isTrusted' | 'onOpenInBrowser'> & {
  /** The place that reports of load failures name. */
  errorReportOptions?: {position?: string};
  /**
   * The app itself has chosen this page, so that it may call the app on whatever host it stands. Where it leads to another
   * host, that page may not.
   */
  isChosenByApp?: boolean;
  /** False where the page's header names the host of a stranger's page to which one of the company has led. */
  namesHost?: boolean;
};

/**
 * A web view whose user agent names the app. Failures are logged before the caller's handlers run. They may come from a
 * VPN that has gone without the app's notice, so the app looks for that, too: what needs it then asks for it.
 */
export function WebView({
  errorReportOptions,
  isChosenByApp = false,
  namesHost = true,
  ...props
}: WebViewProps) {
  const {source, onError, onHttpError, onContentProcessDidTerminate, onRenderProcessGone} = props;
  const uri = source && 'uri' in source ? source.uri : '';
  const chosen = isChosenByApp ? originOf(uri) : undefined;
  const [{title: host}, followPage] = useWebHeader({url: uri});
  const log = (from: string, {url, ...record}: {url?: string; [field: string]: unknown}) =>
    logger.log(
      {...(url !== undefined && {url: withoutSession(url)}), ...record, from},
      {
        position: errorReportOptions?.position ?? 'Ostrel_WebView',
        file: 'common_bundle: /@library/components/Webview/index',
      },
    );

  return (
    <>
      {namesHost && isMakerUrl(uri) && !!host && (
        <Text accessibilityRole="header" numberOfLines={1} style={styles.host}>
          {host}
        </Text>
      )}
      <PhoneWebView
        {...getUserAgentProps()}
        {...props}
        isTrusted={url => isMakerUrl(url) || (chosen !== undefined && originOf(url) === chosen)}
        onOpenInBrowser={url => void Linking.openURL(withoutSession(url)).catch(console.warn)}
        onLoadStart={event => {
          followPage(event);
          props.onLoadStart?.(event);
        }}
        onError={event => {
          const {url, title, description, domain} = event.nativeEvent;
          log('onError', {url, title, description, domain});
          void checkInnerNetState();
          onError?.(event);
        }}
        onHttpError={event => {
          const {url, title, description, statusCode} = event.nativeEvent;
          log('onHttpError', {url, title, description, statusCode});
          void checkInnerNetState();
          onHttpError?.(event);
        }}
        onContentProcessDidTerminate={event => {
          const {url, title} = event.nativeEvent;
          log('onContentProcessDidTerminate', {url, title});
          onContentProcessDidTerminate?.(event);
        }}
        onRenderProcessGone={event => {
          log('onRenderProcessGone', {didCrash: event.nativeEvent.didCrash});
          onRenderProcessGone?.(event);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  host: {
    ...fonts.h5,
    padding: 8,
    textAlign: 'center',
    color: colors.grey_11,
    backgroundColor: colors.background,
  },
});
