/*
 * Drives the scanner page through its buttons, with the permission answer, the dialogs and the
 * browser's camera mocked. The clock is faked because the page waits before it asks for the
 * camera: a case first sets the answer, then renders, then calls openPage.
 */
import * as native from '@library/common/nativeServices';
import * as permissions from '@library/common/permissions';
import * as scanner from '@platform/camera/scanner';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {Provider} from 'vantel';
import {ScanComponent} from '.';

const camera = permissions.PERMISSIONS.camera;
const answerWith = (result: boolean) =>
  vi.spyOn(permissions, 'requestPermission').mockResolvedValue([{permission: camera, result}]);

beforeEach(() => {
  vi.useFakeTimers();
  // A camera that never opens, and never fails.
  vi.stubGlobal('navigator', {
    mediaDevices: {getUserMedia: () => new Promise(() => {})},
    permissions: {query: async () => ({state: 'granted'})},
  });
});

/**
 * Covers exactly the page's delay of 300 ms. The async form also lets the promised answer arrive,
 * and act lets React draw the result.
 */
const openPage = () => act(() => vi.advanceTimersByTimeAsync(300));
const pressFlash = () => fireEvent.click(screen.getByRole('button', {name: '闪光灯'}));

it('lights the lamp and puts it out, and tells the page', async () => {
  answerWith(true);
  const onFlashLightClick = vi.fn();
  render(<ScanComponent tips="对准" onFlashLightClick={onFlashLightClick} />);
  // The tip is drawn only while the camera is on, so its presence serves as the sign of that.
  expect(screen.queryByText('对准')).toBeNull();
  await openPage();
  expect(screen.queryByText('对准')).not.toBeNull();
  pressFlash();
  pressFlash();
  expect(onFlashLightClick.mock.calls).toEqual([[true], [false]]);
});

it('has no lamp without a camera, and asks nobody who has left', async () => {
  const ask = answerWith(false);
  const notice = vi.spyOn(native, 'showNoCameraDialog').mockReturnValue();
  const onFlashLightClick = vi.fn();
  const page = render(<ScanComponent tips="对准" onFlashLightClick={onFlashLightClick} />);
  await openPage();
  pressFlash();
  // One notice comes from the refusal, the second from pressing the lamp, which reports no switch.
  expect([notice.mock.calls.length, onFlashLightClick.mock.calls.length]).toEqual([2, 0]);
  expect(screen.queryByText('对准')).toBeNull();
  page.unmount();

  // This page leaves before its delay is over, so the one request counted is that of the first
  // page.
  render(<ScanComponent />).unmount();
  await openPage();
  expect(ask).toHaveBeenCalledOnce();
});

it('leaves the black area when the camera cannot be opened, where the lamp says why', async () => {
  answerWith(true);
  vi.stubGlobal('navigator', {
    mediaDevices: {getUserMedia: () => Promise.reject(new DOMException('', 'NotFoundError'))},
    permissions: {query: async () => ({state: 'granted'})},
  });
  const notice = vi.spyOn(native, 'showNoCameraDialog').mockReturnValue();
  render(<ScanComponent tips="对准" />);
  await openPage();
  expect(screen.queryByText('对准')).toBeNull();
  // The failed camera is dropped silently; the notice comes only with the press.
  expect(notice).not.toHaveBeenCalled();
  pressFlash();
  expect(notice).toHaveBeenCalledOnce();
});

it('offers to try again when codes cannot be read for want of a network', async () => {
  answerWith(true);
  // Only the first scan fails. The second stays pending, so after the retry nothing more happens.
  const scan = vi.spyOn(scanner, 'scanCodes').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  scan.mockReturnValue(new Promise(() => {}));
  render(<ScanComponent tips="对准" />, {wrapper: Provider});
  await openPage();
  fireEvent.click(screen.getByText('重试'));
  expect(scan).toHaveBeenCalledTimes(2);
  // getByText throws if the tip is missing, so this line checks that the camera is still on.
  screen.getByText('对准');
});
