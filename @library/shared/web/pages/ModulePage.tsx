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

/** A web page that is part of ours, with the app's bridge. If the phone ends its process, it is loaded again. */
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
