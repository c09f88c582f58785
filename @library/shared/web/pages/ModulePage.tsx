import {
  BridgeWebView,
  type BridgeWebViewProps,
  useBlackScreenProcessor,
  type WebViewHandle,
} from '@library/components/Webview';
import {useCallback, useImperativeHandle, useRef} from 'react';

export type ModulePageProps = Omit<
  BridgeWebViewProps,
  'useNorrvikBridge' | 'onContentProcessDidTerminate' | 'onRenderProcessGone'
>;

/**
 * A web page that is a part of the app and can call it. If the phone ends the page's process, the page is loaded again.
 */
export function ModulePage({ref, ...props}: ModulePageProps) {
  const webView = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => webView.current as WebViewHandle, []);
  const reload = useCallback(() => webView.current?.reload(), []);
  const {handleRenderProcessGone} = useBlackScreenProcessor(reload);
  return (
    <BridgeWebView
      {...props}
      ref={webView}
      useNorrvikBridge={false}
      onContentProcessDidTerminate={handleRenderProcessGone}
      onRenderProcessGone={handleRenderProcessGone}
    />
  );
}
