import {getCurrentRoute, type NavState, PageContext} from '@library/core/navigation';
import {useHostStore} from '@library/core/store';
import {fill, type WebViewHandle} from '@platform/webView';
import {useContext, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState} from 'react';
import {KeyboardAvoidingView, type KeyboardAvoidingViewProps, StatusBar} from 'react-native';
import WebBridgeEngine from './bridge/engine';
import {GuardedBridge} from './bridge/guardedBridge';
import type {BarStyle} from './bridge/barStyle';
import type {OstAppBridgeManager, WebViewHandlers} from './bridge/manager';
import {WebView, type WebViewProps} from './WebView';

export type BridgeWebViewProps = WebViewProps & {
  /** Called once when the bridge is ready, so that the page can register functions of its own. */
  onOstAppBridgeInit?: (bridge: OstAppBridgeManager) => void;
  /**
   * Called when the web page wants to close, or when the back key can't go back in it. Without this, the back key goes
   * to the next handler.
   */
  onRequestClose?: () => void;
  onOpenWebView?: (params: Record<string, unknown>) => void;
  /** Uses the phone's own bridge, with the functions that are registered there. */
  useNorrvikBridge?: boolean;
  /** Called when the web page loses its network or has it again. */
  onFEWebViewNetworkError?: (isLost: boolean) => void;
  keyboardVerticalOffset?: number;
  keyboardBehavior?: KeyboardAvoidingViewProps['behavior'] | '';
};

/** The web view for pages that call the app or get messages from it. */
export const BridgeWebView = ({useNorrvikBridge, ...props}: BridgeWebViewProps) =>
  useNorrvikBridge ? <EngineWebView {...props} /> : <ManagedWebView {...props} />;

function ManagedWebView(props: BridgeWebViewProps) {
  const webView = useRef<WebViewHandle>(null);
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });
  useImperativeHandle(props.ref, () => webView.current as WebViewHandle, []);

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
    <>
      <StatusBar barStyle={barStyle} />
      <AvoidingWebView
        {...props}
        ref={webView}
        onLoadStart={event => {
          // Here and not by a script in the page, which may come late and would drop what the page has subscribed to.
          bridge.resetJsbState();
          props.onLoadStart?.(event);
        }}
        onMessage={event => {
          props.onMessage?.(event);
          void bridge.handleWebViewMessage(event.nativeEvent.data);
        }}
      />
    </>
  );
}

function EngineWebView(props: BridgeWebViewProps) {
  const webView = useRef<WebViewHandle>(null);
  useImperativeHandle(props.ref, () => webView.current as WebViewHandle, []);
  const [initialized] = useState(() => props.onOstAppBridgeInit);
  // A layout effect, because its cleanup has to run before the web view loses its tag.
  useLayoutEffect(() => {
    const engine = new WebBridgeEngine(webView, {getViewTag: () => webView.current?.viewTag});
    // Callers that set `useNorrvikBridge` know that they get this bridge.
    engine.initBridge().then(() => initialized?.(engine as never), console.warn);
    return () => void engine.release().catch(console.warn);
  }, [initialized]);
  return <AvoidingWebView {...props} ref={webView} />;
}

/** A web view that leaves room for the keyboard. */
const AvoidingWebView = ({
  containerStyle,
  keyboardVerticalOffset,
  keyboardBehavior = 'height',
  ...props
}: BridgeWebViewProps) => (
  <KeyboardAvoidingView
    style={fill(containerStyle)}
    behavior={keyboardBehavior || undefined}
    keyboardVerticalOffset={keyboardVerticalOffset}
  >
    <WebView {...props} />
  </KeyboardAvoidingView>
);
