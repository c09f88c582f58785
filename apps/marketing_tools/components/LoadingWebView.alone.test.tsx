import type {WebViewEvent, WebViewProps} from '@library/components/Webview';
import {act, render, screen} from '@testing-library/react';
import {createRef} from 'react';
import {expect, it, vi} from 'vitest';
import {LoadingWebView, type LoadingWebViewHandle} from './LoadingWebView';

let page: WebViewProps;
vi.mock('@library/components/Webview', () => ({WebView: (props: WebViewProps) => ((page = props), null)}));

const event = {} as WebViewEvent;
const isCovered = () => screen.queryByText('Loading...') !== null;
const pass = (time: number) => act(() => vi.advanceTimersByTime(time));
const load = (time: number) => {
  act(() => page.onLoadStart?.(event));
  pass(time);
  act(() => page.onLoadEnd?.(event));
};

it.each([
  ['a fast page', 100, [true, false]],
  ['a slow page', 800, [false, false]],
])('covers %s for half a second at least, and not again when it leads on', (_what, takes, expected) => {
  vi.useFakeTimers();
  render(<LoadingWebView loading />);
  load(takes);
  const seen = [399, 1].map(time => {
    pass(time);
    return isCovered();
  });
  expect(seen).toEqual(expected);
  load(100);
  expect(isCovered()).toBe(false);
});

it('covers a page otherwise only when it is told to', () => {
  vi.useFakeTimers();
  const view = createRef<LoadingWebViewHandle>();
  render(<LoadingWebView ref={view} />);
  act(() => page.onLoadStart?.(event));
  expect(isCovered()).toBe(false);
  act(() => view.current?.updateLoading({loading: true}));
  expect(isCovered()).toBe(true);
  act(() => view.current?.updateLoading({}));
  expect(isCovered()).toBe(false);
});
