import {DeviceEventEmitter} from 'react-native-web';
import type {Frame} from './frame';
import type {EngineCall} from './pageSide';
import {frameOf} from './registry';

export type BridgeCallEvent = {bridgeId: number; callId: number; bridgeName: string; params: unknown};
type Answer = {bridgeId: number; callId: number} & Record<string, unknown>;

const CALL_EVENT = 'QZBridgeMethodCallEvent';
const NO_SUCH_METHOD = {code: -997, data: {}};

type Engine = {id: number; names: Set<string>; waiting: Map<number, EngineCall>};

const engines = new WeakMap<Frame, Engine>();
let ids = 0;

function find(tag: number) {
  const frame = frameOf(tag);
  if (!frame) throw new Error(`No web view has the tag ${tag}`);
  const engine = engines.get(frame) ?? {id: 0, names: new Set(), waiting: new Map()};
  engines.set(frame, engine);
  return {frame, engine};
}

const answer = (frame: Frame, {page, callId}: EngineCall, result: object) =>
  frame.order('answer', {page, callId, result});

/** The phone's bridge for calls from web pages. They are sent as events. */
export const NorrvikBridgeManager = {
  QZBridgeMethodCallEvent: CALL_EVENT,
  async installBridgeEngine(tag: number): Promise<number> {
    const {frame, engine} = find(tag);
    engine.id ||= ids += 1;
    frame.onEngineCall = call => {
      if (!engine.names.has(call.bridgeName)) return answer(frame, call, NO_SUCH_METHOD);
      // Each document begins to count its calls anew, so they get ids of their own.
      const callId = (ids += 1);
      engine.waiting.set(callId, call);
      const {bridgeName, params} = call;
      const event: BridgeCallEvent = {bridgeId: engine.id, callId, bridgeName, params};
      DeviceEventEmitter.emit(CALL_EVENT, event);
    };
    return engine.id;
  },
  async uninstallBridgeEngine(tag: number) {
    find(tag).frame.onEngineCall = undefined;
  },
  async registerBridge(tag: number, names: readonly string[]) {
    const {engine} = find(tag);
    names.forEach(name => engine.names.add(name));
  },
  async unregisterBridge(tag: number, names: readonly string[]) {
    const {engine} = find(tag);
    names.forEach(name => engine.names.delete(name));
  },
  async sendEvent(tag: number, name: string, params: object) {
    find(tag).frame.order('event', {name, params});
  },
  async bridgeCallback(tag: number, {bridgeId, callId, ...result}: Answer) {
    const {frame, engine} = find(tag);
    const call = engine.waiting.get(callId);
    if (bridgeId !== engine.id || !call) throw new Error(`Nobody waits for the answer ${callId}`);
    engine.waiting.delete(callId);
    answer(frame, call, result);
  },
};
