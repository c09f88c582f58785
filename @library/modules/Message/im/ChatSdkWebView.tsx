import {errorReport} from '@library/common/monitoring';
import {useBlackScreenProcessor, WebView, type WebViewHandle} from '@library/components/Webview';
import appEventBus, {LOGOUT_EVENT} from '@library/core/eventBus';
import {useCallback, useEffect, useRef} from 'react';
import {webStyle} from '@platform/dom/webStyle';
import {DeviceEventEmitter, StyleSheet, View} from 'react-native';
import {imPage} from './protocol';
import type {WebViewBridge} from './WebViewBridge';

const TIME_AFTER_ERROR = 5000;
const TIME_AFTER_SIGN_OUT = 1000;

/** The invisible web page that connects the app to the IM cloud. It runs as long as the app. */
export function ChatSdkWebView({bridge}: {bridge: WebViewBridge}) {
  const webView = useRef<WebViewHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isLoading = useRef(true);
  const reload = useCallback(() => {
    isLoading.current = true;
    webView.current?.reload();
  }, []);
  const processor = useBlackScreenProcessor(reload);
  const reloadIn = useCallback(
    (delay: number) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(reload, delay);
    },
    [reload],
  );

  useEffect(() => {
    bridge.setReloadHandler(() => isLoading.current || reload());
    const leave = () => {
      bridge.destroy();
      reloadIn(TIME_AFTER_SIGN_OUT);
    };
    const asked = appEventBus.addEventListener(LOGOUT_EVENT, leave);
    // The page may have loaded again, and signed the user in once more, during the sign-out.
    const done = DeviceEventEmitter.addListener('UPDATE_USER_AUTH_ROLE', user => {
      if (!user?.employeeId && bridge.bridgeReady) leave();
    });
    return () => {
      asked.remove();
      done.remove();
      clearTimeout(timer.current);
      bridge.setReloadHandler(undefined);
    };
  }, [bridge, reload, reloadIn]);

  return (
    <View style={styles.hidden}>
      <WebView
        ref={webView}
        source={{uri: imPage}}
        isChosenByApp
        errorReportOptions={{position: 'ChatSdkWebView'}}
        scrollEnabled={false}
        onLoad={() => webView.current && bridge.init(webView.current)}
        onLoadStart={() => bridge.pageStarted()}
        onLoadEnd={() => {
          isLoading.current = false;
        }}
        onError={() => reloadIn(TIME_AFTER_ERROR)}
        onHttpError={() => reloadIn(TIME_AFTER_ERROR)}
        onRenderProcessGone={processor.handleRenderProcessGone}
        onContentProcessDidTerminate={processor.handleRenderProcessGone}
        onMessage={({nativeEvent: {data}}) => {
          try {
            bridge.handleMessage(JSON.parse(data));
          } catch (error) {
            errorReport(error, {position: 'ChatSdkWebView.handleMessage', data});
          }
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // `visibility: hidden` also keeps the keyboard's focus and screen readers out.
  hidden: webStyle({position: 'absolute', width: 0, height: 0, overflow: 'hidden', visibility: 'hidden'}),
});
