import {ObrelAssetClient} from '@library/common/services/resourcePositions';
import {versionChecker} from '@library/common/services/versionChecker';
import {useAreaConfig} from '@library/components/ConfigurableView/useAreaConfig';
import {getDarkWaterMarkImage} from '@library/components/Watermark/client';
import {renderHook, waitFor} from '@testing-library/react';
import {Dialog, Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {messageApi} from '../Message/private/api';
import {collectImCardShow} from '../Message/tracking';
import {getWebInfo} from '../Scan/history/store';
import {readScanSettings} from '../Scan/OstrelScan/settings';
import {checkDevice} from './device';

it('says nothing of a missing network when only the app itself has asked', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(Dialog, 'confirm').mockReturnValue(undefined as never);
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
    queueMicrotask(() => this.onerror?.(new ProgressEvent('error')));
  });
  await expect(versionChecker.getLastestPkg()).rejects.toThrow('网络异常，请检查连接');
  await ObrelAssetClient.fetchAsset('99');
  await checkDevice();
  const area = renderHook(() => useAreaConfig({moduleId: 50, scope: {deptId: 1}, moduleLoading: false}));
  await waitFor(() => expect(area.result.current.loading).toBe(false));
  expect(await getDarkWaterMarkImage()).toBe('');
  expect(await getWebInfo('https://page.example')).toBeNull();
  expect(await readScanSettings()).toEqual({});
  collectImCardShow('m1');
  await expect(messageApi.countShown('1')).rejects.toThrow('网络异常，请检查连接');
  // A test before may have left the app looking for the company's network, which is one more request.
  expect(send.mock.calls.length).toBeGreaterThanOrEqual(9);
  expect(toast).not.toHaveBeenCalled();
});
