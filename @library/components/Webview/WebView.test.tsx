import {logger} from '@library/common/monitoring';
import {render} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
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
