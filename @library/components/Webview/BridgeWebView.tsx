import {getCurrentRoute, type NavState, PageContext} from '@library/core/navigation';
import {useHostStore} from '@library/core/store';
import type {WebViewHandle} from '@platform/webView';
import {useContext, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState} from 'react';
import {KeyboardAvoidingView, type KeyboardAvoidingViewProps, StatusBar, StyleSheet} from 'react-native';
import {GuardedBridge} from './bridge/guardedBridge';
import type {BarStyle, OstAppBridgeManager, WebViewHandlers} from './bridge/manager';
import {WebView, type WebViewProps} from './WebView';

export type BridgeWebViewProps = WebViewProps & {
  /** Called once, when the bridge is ready: the moment to register functions of the page's own. */
  onOstAppBridgeInit?: (bridge: OstAppBridgeManager) => void;
  /** The page wants to close, or the back key has found no way back. Without it the key is left to others. */
  onRequestClose?: () => void;
  onOpenWebView?: (params: Record<string, unknown>) => void;
  /** The page has lost its own network, or has it again. */
  onFEWebViewNetworkError?: (isLost: boolean) => void;
  keyboardVerticalOffset?: number;
  keyboardBehavior?: KeyboardAvoidingViewProps['behavior'] | '';
};

/** The web view of every page that calls the app or is told something by it. */
export function BridgeWebView(props: BridgeWebViewProps) {
  const {ref, containerStyle, keyboardVerticalOffset, keyboardBehavior = 'height', ...webViewProps} = props;
  const webView = useRef<WebViewHandle>(null);
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });
  useImperativeHandle(ref, () => webView.current as WebViewHandle, []);

  const page = useContext(PageContext);
  const {getState} = useHostStore();
  const [barStyle, setBarStyle] = useState<BarStyle>('dark-content');
  const [bridge] = useState(() => new GuardedBridge(webView, page?.id ?? 'no page'));

  useEffect(() => {
    const handlers: WebViewHandlers = {
      get closeWebView() {
        return latest.current.onRequestClose;
      },
      onOpenWebView: params => latest.current.onOpenWebView?.(params),
      setBarStyle,
      getCurrentRoute: () => getCurrentRoute((getState() as {nav: NavState}).nav).id,
      getViewTag: () => webView.current?.viewTag,
    };
    bridge.init(handlers);
    if (latest.current.onFEWebViewNetworkError) {
      bridge.registerApi('onFEWebViewNetworkError', (isLost = true) =>
        latest.current.onFEWebViewNetworkError?.(isLost),
      );
    }
    latest.current.onOstAppBridgeInit?.(bridge);
    return () => bridge.release();
  }, [bridge, getState]);

  return (
    <KeyboardAvoidingView
      style={[styles.fill, containerStyle]}
      behavior={keyboardBehavior || undefined}
      keyboardVerticalOffset={keyboardVerticalOffset}
    >
      <StatusBar barStyle={barStyle} />
      <WebView
        {...webViewProps}
        ref={webView}
        injectedJavaScriptBeforeContentLoaded={bridge.getInjectedJavaScript(
          props.injectedJavaScriptBeforeContentLoaded,
        )}
        onLoadStart={event => {
          bridge.documentStarted();
          props.onLoadStart?.(event);
        }}
        onMessage={event => {
          props.onMessage?.(event);
          void bridge.handleWebViewMessage(event.nativeEvent.data);
        }}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});
