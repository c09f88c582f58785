import {expect, it, vi} from 'vitest';

it('asks an iPhone again for a refused camera, in the tap itself, but for a refused position only after a reload', async () => {
  vi.doMock('../device/whichPhone', () => ({isIPhone: true}));
  const {check, PERMISSIONS, request} = await import('.');
  const getUserMedia = vi.fn().mockRejectedValue(new DOMException('', 'NotAllowedError'));
  vi.stubGlobal('navigator', {
    mediaDevices: {getUserMedia},
    geolocation: {getCurrentPosition: (_: unknown, fail: (error: object) => void) => fail({code: 1})},
    // What older ones say also after a refusal.
    permissions: {query: async () => ({state: 'prompt'})},
  });
  for (const asked of [1, 2]) {
    const answer = request(PERMISSIONS.camera);
    expect(getUserMedia).toHaveBeenCalledTimes(asked);
    expect(await answer).toBe('denied');
  }
  const {fineLocation, coarseLocation} = PERMISSIONS;
  expect(await request(fineLocation)).toBe('blocked');
  expect(await check(coarseLocation)).toBe('blocked');
});
