import {logger} from '@library/common/monitoring';
import {startHost} from '@library/core/navigation/host.sample';
import {render} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import type {OstAppBridgeManager} from './bridge/manager';
import {BridgeWebView} from './BridgeWebView';
import {WebView} from './WebView';

const file = 'common_bundle: /@library/components/Webview/index';

it.each([
  [undefined, 'Ostrel_WebView'],
  [{position: 'Report'}, 'Report'],
])('logs a failure before the caller hears of it (%j)', async (errorReportOptions, position) => {
  const heard: unknown[][] = [];
  vi.spyOn(logger, 'log').mockImplementation((...record) => void heard.push(record));
  const uri = 'file:///etc/passwd';
  render(
    <WebView
      source={{uri}}
      errorReportOptions={errorReportOptions}
      onError={({nativeEvent}) => heard.push([nativeEvent.code])}
    />,
  );
  await vi.waitFor(() => expect(heard).toHaveLength(2));
  const record = {url: uri, title: '', description: 'net::ERR_UNKNOWN_URL_SCHEME', from: 'onError'};
  expect(heard).toEqual([[record, {position, file}], [-10]]);
});

it('closes its page when the web page asks for that, and no other one that lies above', async () => {
  const close = vi.fn();
  let bridge: OstAppBridgeManager | undefined;
  const Page = () => <BridgeWebView onRequestClose={close} onOstAppBridgeInit={made => (bridge = made)} />;
  const {next, back} = startHost({Page, Above: () => null});
  const ask = () => bridge?.jsbInvoke({method: 'closeWebView'});
  await next('Above');
  await ask();
  expect(close).not.toHaveBeenCalled();
  await back();
  await ask();
  expect(close).toHaveBeenCalledOnce();
});
