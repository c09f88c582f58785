import type {WebViewHandle} from '@library/components/Webview';
import {useRef} from 'react';
import {type HeaderNode, Toast} from 'vantel';
import {useCommonContext} from '../../app/CommonContext';
import type {AuthCode} from '../../app/user';
import {exportCall} from './exportCall';
import type {H5EventType, MessageHandlers} from './messages';

export type ExportOfPage = {
  right: AuthCode;
  /** The name of the page's own export function. */
  functionName: string;
  /** What the page posts when it has no such function. */
  unhandled: H5EventType;
};

/** The icon by which entitled users start a page's own export, and what the page says when it can't. */
export function useExport({right, functionName, unhandled}: ExportOfPage) {
  const webViewRef = useRef<WebViewHandle>(null);
  const {authCodesMap} = useCommonContext();
  const start = () => webViewRef.current?.injectJavaScript(exportCall(functionName, unhandled));
  const icon: HeaderNode = {iconType: 'export', text: '导出', handler: start};
  const messages: MessageHandlers = {[unhandled]: () => Toast.error('导出失败')};
  return {webViewRef, right: authCodesMap[right] ? [icon] : [], messages};
}

export const tellOfBrokenMessage = () => Toast.error('error in postMessage');
