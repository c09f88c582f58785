import {settings} from '@library/common/config';
import {fetchCaller} from '@library/common/http';
import {webView} from '@library/components/Webview/webView.sample';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {BridgeWebViewPage} from './BridgeWebViewPage';

vi.mock('@library/components/Webview', async load => ({
  ...(await load<object>()),
  ...(await import('@library/components/Webview/webView.sample')),
}));

it('opens a page that has failed only with its new sign-in', async () => {
  const get = vi.spyOn(fetchCaller, 'get').mockResolvedValue({token: 'first'});
  const params = {url: `${settings.brandPages}/list`};
  render(
    <InHost params={params}>
      <BridgeWebViewPage />
    </InHost>,
  );
  await act(async () => {});
  const before = webView.loads;
  expect(document.cookie).toContain('login_token=first');

  await act(async () => webView.props.onError?.({nativeEvent: {url: ''}} as never));
  let answer = (_ticket: object) => {};
  get.mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  await act(async () => void fireEvent.click(screen.getByText('重试')));
  expect(webView.loads).toBe(before);
  await act(async () => answer({token: 'second'}));
  expect(webView.loads).toBe(before + 1);
  expect(document.cookie).toContain('login_token=second');
});
