import {checkInnerNetState} from '@library/common/innerNet';
import {fetchCaller} from '@library/common/http';
import {act} from '@testing-library/react';
import {useEffect, useImperativeHandle, useLayoutEffect} from 'react';
import {vi} from 'vitest';
import type {BridgeWebViewProps} from './BridgeWebView';

/** The web view that a test has put in the true one's place with `vi.mock`, and whose events it sends itself. */
export const webView = {
  /** How many were made. */
  loads: 0,
  /** Those of the newest one. */
  props: {} as BridgeWebViewProps,
  reload: vi.fn(),
};

export function BridgeWebView(props: BridgeWebViewProps) {
  useLayoutEffect(() => void (webView.props = props));
  useEffect(() => void (webView.loads += 1), []);
  useImperativeHandle(props.ref, () => ({reload: webView.reload, isTrusted: true}) as never);
  return <p>网页</p>;
}

/** Has the app learn that it is in the company's network, or what it lacks. */
export async function connect({innerNet = true, node = 'cn'} = {}) {
  vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet, node} as never);
  await act(() => checkInnerNetState(true));
}
