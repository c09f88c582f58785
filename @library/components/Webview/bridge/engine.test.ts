import {userInstance} from '@library/common/session';
import {NorrvikBridgeManager, type WebViewHandle} from '@platform/webView';
import {DeviceEventEmitter} from 'react-native';
import {expect, it, vi} from 'vitest';
import WebBridgeEngine from './engine';

async function installEngine(id: number) {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(NorrvikBridgeManager, 'installBridgeEngine').mockResolvedValue(id);
  vi.spyOn(NorrvikBridgeManager, 'uninstallBridgeEngine').mockResolvedValue();
  const register = vi.spyOn(NorrvikBridgeManager, 'registerBridge').mockResolvedValue();
  const answered = vi.spyOn(NorrvikBridgeManager, 'bridgeCallback').mockResolvedValue();
  const engine = new WebBridgeEngine({current: {} as WebViewHandle}, {getViewTag: () => id});
  await engine.initBridge();
  return {engine, register, answered};
}

it('answers each call of its own page once, with a record in any case', async () => {
  const {engine, answered} = await installEngine(5);
  await engine.registerMultiBridge({
    plain: () => ({code: 1}),
    list: () => ({code: 1, data: []}),
    broken: () => Promise.reject(new Error()),
    more: async params => ({code: 1, data: params, extra: true}),
  });
  for (const [callId, bridgeName] of ['plain', 'list', 'broken', 'more', 'toString'].entries()) {
    const call = {callId, bridgeName, params: {a: 1}};
    DeviceEventEmitter.emit('QZBridgeMethodCallEvent', {...call, bridgeId: 5});
    DeviceEventEmitter.emit('QZBridgeMethodCallEvent', {...call, bridgeId: 6});
  }
  await vi.waitFor(() => expect(answered).toHaveBeenCalledTimes(5));
  const answers = answered.mock.calls.map(([, answer]) => answer).toSorted((a, b) => a.callId - b.callId);
  expect(answers).toEqual([
    {bridgeId: 5, callId: 0, code: 1, data: {}},
    {bridgeId: 5, callId: 1, code: 0, data: {errMsg: 'api response error'}},
    {bridgeId: 5, callId: 2, code: 0, data: {errMsg: 'unknown error'}},
    {bridgeId: 5, callId: 3, code: 1, data: {a: 1}, extra: true},
    {bridgeId: 5, callId: 4, code: -997, data: {}},
  ]);
  await engine.release();
});

it('installs itself once and tells the phone all names that a page may call', async () => {
  const {engine, register} = await installEngine(7);
  const api = () => ({code: 1});
  expect(await engine.initBridge({defaultUploadConfig: undefined})).toBe(true);
  expect(NorrvikBridgeManager.installBridgeEngine).toHaveBeenCalledOnce();
  await engine.registerMultiBridge({a: api, b: api});
  await engine.registerMultiBridge({c: api});
  expect(register.mock.calls).toEqual([
    [7, ['a', 'b']],
    [7, ['a', 'b', 'c']],
  ]);
  await engine.release();
});

it('knows where local-services staff upload to, and nobody else', async () => {
  const engineOf = () => new WebBridgeEngine({current: null}, {getViewTag: () => 1});
  expect(engineOf().getOptions()).toEqual({defaultUploadConfig: undefined});
  vi.spyOn(userInstance, 'isLocalLifeLikeRole').mockReturnValue(true);
  expect(engineOf().getOptions().defaultUploadConfig?.image.url).toMatch(
    /\/life_feedback\/api\/common\/upload\/file$/,
  );
});
