import type {WebViewHandle} from '@library/components/Webview';
import {PageRouteEnum, useAsyncLoadComponent} from '@library/core/embedManager';
import type {RefObject} from 'react';

declare global {
  interface LentProps {
    CommonWebView: {webViewRef: RefObject<WebViewHandle | null>; restore: boolean};
  }
}

const LENDERS = ['ka'];

/** A panel for inspecting the web page, lent by the key-account app. */
export function DebugPanel({webViewRef}: {webViewRef: RefObject<WebViewHandle | null>}) {
  const {components} = useAsyncLoadComponent(LENDERS, PageRouteEnum.CommonWebView);
  const Panel = components['KA_WEBVIEW_DEBUG_PANEL'];
  return Panel && <Panel webViewRef={webViewRef} restore={false} whileLoading={null} />;
}
