import {fetchCaller} from '@library/common/http';
import {userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {appStorage} from '@platform/storage';
import {DeviceEventEmitter} from 'react-native';
import {beforeEach, expect, it, vi} from 'vitest';
import {MessageUnreadCenter} from '../unread/MessageUnreadCenter';
import {withPin} from './conversationOrder';
import {ImService} from './ImService';
import {mergeCache, mergeTessalMessage} from './imMessageUtils';
import type {ImBridgeCall, ImConversation, ImMessage} from './protocol';
import {WebViewBridge} from './WebViewBridge';

const conversation = (id: string, more: Partial<ImConversation> = {}): ImConversation => ({id, ...more});
const idsOf = (list: readonly ImConversation[]) => list.map(({id}) => id).join(' ');

/** A page that keeps the calls until it is told to answer. */
function page(bridge: WebViewBridge) {
  const calls: ImBridgeCall[] = [];
  const webView = {
    injectJavaScript: (script: string) =>
      void calls.push(JSON.parse(/^window\.run\((.*)\)$/.exec(script)?.[1] ?? '')),
    reload: vi.fn(),
  };
  const tell = (name: string) => bridge.handleMessage({type: 'event', name});
  const answer = (callId: number, res: object) => bridge.handleMessage({type: 'callback', callId, res});
  return {calls, webView, tell, answer};
}

beforeEach(async () => {
  await appStorage.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it('matches answers to calls, and fails those that a new page cannot answer', async () => {
  const bridge = new WebViewBridge('run');
  const functions = bridge.getDelegate<{list: (...args: unknown[]) => Promise<unknown>}>();
  expect(() => functions.list()).toThrow('bridge not ready');
  await expect(bridge.invoke('list')).rejects.toBe('bridge not ready');

  const {calls, webView, tell, answer} = page(bridge);
  bridge.init(webView);
  tell('BRIDGE_READY_EVENT');
  const [first, second] = [functions.list(1, 'a'), functions.list()];
  expect(calls).toEqual([
    {name: 'BRIDGE_READY_EVENT', callId: 1, type: 'callback'},
    {name: 'list', args: [1, 'a'], callId: 2, type: 'callback'},
    {name: 'list', args: [], callId: 3, type: 'callback'},
  ]);
  answer(3, {code: 0, message: 'refused'});
  answer(2, {code: 1, data: 'rows'});
  await expect(second).rejects.toBe('refused');
  await expect(first).resolves.toBe('rows');

  const waiting = functions.list();
  bridge.init(webView);
  await expect(waiting).rejects.toBe('bridge destroyed');
  expect(calls.at(-1)?.callId).toBe(5);
  bridge.destroy();
  bridge.init(webView);
  expect(calls.at(-1)?.callId).toBe(1);
});

it('reloads a page that never gets ready, and one a minute after its last sign of life', () => {
  vi.useFakeTimers();
  const bridge = new WebViewBridge('run');
  const {webView, tell} = page(bridge);
  bridge.init(webView);
  vi.advanceTimersByTime(10_000);
  expect(webView.reload).toHaveBeenCalledOnce();
  webView.reload.mockClear();

  bridge.pageStarted();
  bridge.init(webView);
  tell('BRIDGE_READY_EVENT');
  vi.advanceTimersByTime(200_000);
  expect(webView.reload).not.toHaveBeenCalled();
  tell('BRIDGE_KEEP_ALIVE_EVENT');
  vi.advanceTimersByTime(50_000);
  tell('BRIDGE_KEEP_ALIVE_EVENT');
  vi.advanceTimersByTime(59_999);
  expect(webView.reload).not.toHaveBeenCalled();
  vi.advanceTimersByTime(100_000);
  expect(webView.reload).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

it('puts an unpinned conversation back among those of its time', () => {
  const at = (id: string, hour: number, isStickOnTop = false) =>
    conversation(id, {isStickOnTop, lastMessage: {serverId: id, createdAt: `2024-05-15T${hour}:00:00`}});
  const list = [
    at('P', 12, true),
    at('X', 14, true),
    at('Q', 12, true),
    at('Y', 15),
    at('Z', 13),
    at('W', 12),
  ];
  expect(idsOf(withPin(list, 'X', false))).toBe('P Q Y X Z W');
  expect(idsOf(withPin(list, 'W', true))).toBe('W P X Q Y Z');
  expect(idsOf(withPin(list.slice(0, 2), 'X', false))).toBe('P X');
});

it.each([
  ['ABCD', 'cde', 'ABcde'],
  ['ABCEFG', 'cde', 'ABceFG'],
  ['AB', 'cd', 'AB'],
  ['', 'ab', ''],
])('merges the fresh messages %s with the remembered %s', (fresh, cached, merged) => {
  const messages = (letters: string): ImMessage[] =>
    [...letters].map(content => ({serverId: content.toLowerCase(), content}));
  const result = mergeCache(messages(cached), messages(fresh));
  expect(result.map(({content}) => content).join('')).toBe(merged);
});

it("adds only those of the contact centre's messages that came after the last known one", () => {
  const im = {serverId: 1, conversationId: 'c', content: '{"messagePackageId":"P"}'};
  const others = ['P0', 'P', 'P2'].map(id => ({
    serverId: id,
    ext: {kelsor_data: JSON.stringify({messagePackageId: id})},
  }));
  const ids = (id: string) => mergeTessalMessage(id, [im], others).map(({serverId}) => serverId);
  expect(ids('c')).toEqual([1, 'P2']);
  expect(ids('other')).toEqual([1, 'P0', 'P', 'P2']);
});

/** The service over a page whose functions the test gives. */
async function signIn(functions: Record<string, (...args: any[]) => unknown>, failures = 0) {
  userInstance.setInfo({employeeId: 7}, false);
  await userInstance.setToken('token');
  let left = failures;
  vi.spyOn(fetchCaller, 'get').mockImplementation(async path => {
    left -= 1;
    if (left >= 0) throw new Error('offline');
    const accounts = [{senderid: 90001, name: '运营通知', isSubscribe: 1}];
    return String(path).endsWith('/im/token') ? {token: 't'} : accounts;
  });
  const service = new ImService();
  const bridge = service.chatSdkBridge;
  bridge.init({
    reload() {},
    async injectJavaScript(script) {
      const {name, args = [], callId}: ImBridgeCall = JSON.parse(script.slice(script.indexOf('(') + 1, -1));
      try {
        const data = await functions[name]?.(...args);
        bridge.handleMessage({type: 'callback', callId, res: {code: 1, data}});
      } catch (error) {
        bridge.handleMessage({type: 'callback', callId, res: {code: 0, message: String(error)}});
      }
    },
  });
  bridge.handleMessage({type: 'event', name: 'BRIDGE_READY_EVENT'});
  return service;
}

const three = () => [
  conversation('0:1:7:90001', {unreadCount: 2}),
  conversation('0:1:7:90002', {unreadCount: 3, isMuted: true}),
  conversation('0:1:90003:7'),
];

it('counts what is unread, and gives rows that stay the same their old record', async () => {
  let list = three();
  const service = await signIn({getConversationList: () => structuredClone(list)});
  await vi.waitFor(() => expect(service.conversationList).toHaveLength(3));
  expect(MessageUnreadCenter.getUnread().unreadSysMsg).toBe(2);
  expect(service.conversationList.map(one => service.getSenderIdByConversation(one))).toEqual([
    '90001',
    '90002',
    '90003',
  ]);

  const before = service.conversationList;
  list = list.with(2, conversation('0:1:90003:7', {unreadCount: 1}));
  service.chatSdkBridge.handleMessage({type: 'event', name: 'conversation-change'});
  await vi.waitFor(() => expect(MessageUnreadCenter.getUnread().unreadSysMsg).toBe(3));
  expect(service.conversationList.map((one, at) => one === before[at])).toEqual([true, true, false]);
});

it('takes back a refused pin, but not a list that came meanwhile', async () => {
  let refuse = () => {};
  let list = three();
  const service = await signIn({
    getConversationList: () => list,
    setConversationSettings: () => new Promise((_, reject) => (refuse = () => reject('no'))),
  });
  await vi.waitFor(() => expect(service.loading).toBe(false));
  const order = idsOf(service.conversationList);
  const pin = async () => {
    const pinning = service.stickConversation('0:1:7:90002', true);
    pinning.catch(() => {});
    expect(service.conversationList[0]).toMatchObject({id: '0:1:7:90002', isStickOnTop: true});
    await new Promise(resolve => setTimeout(resolve));
    return pinning.catch((reason: unknown) => reason);
  };
  const first = pin();
  await new Promise(resolve => setTimeout(resolve, 5));
  refuse();
  expect(await first).toBe('no');
  expect(idsOf(service.conversationList)).toBe(order);

  const second = pin();
  await new Promise(resolve => setTimeout(resolve, 5));
  list = [conversation('0:1:7:90009'), ...list];
  await service.refreshConversationListWithoutLoading();
  refuse();
  await second;
  expect(idsOf(service.conversationList)).toBe(`0:1:7:90009 ${order}`);
});

it('mutes a conversation at once, and takes that back when it is refused', async () => {
  const setConversationSettings = vi.fn().mockRejectedValueOnce('no');
  const service = await signIn({getConversationList: three, setConversationSettings});
  await vi.waitFor(() => expect(service.loading).toBe(false));
  const unread = () => MessageUnreadCenter.getUnread().unreadSysMsg;
  const mute = () => service.muteConversation('0:1:7:90001', true);
  const refused = mute();
  expect(unread()).toBe(0);
  await expect(refused).rejects.toContain('no');
  expect(unread()).toBe(2);
  await mute();
  expect(unread()).toBe(0);
});

it('drops what comes late for a user who has left, and lets the next one start', async () => {
  let answer: (list: unknown) => void = () => {};
  const functions = {getConversationList: () => new Promise(resolve => (answer = resolve))};
  const service = await signIn(functions);
  await vi.waitFor(() => expect(service.serviceAccounts$.value.size).toBe(1));
  await new Promise(resolve => setTimeout(resolve, 5));
  const late = answer;
  userInstance.resetUser(false);
  appEventBus.resetStore();
  expect(service.loading).toBe(false);

  userInstance.setInfo({employeeId: 8}, false);
  await userInstance.setToken('other');
  late(three());
  await new Promise(resolve => setTimeout(resolve, 5));
  expect(service.conversationList).toEqual([]);
  expect(service.serviceAccounts$.value.size).toBe(0);
  expect(await appStorage.getItem('8_conversation_list_prod')).toBeNull();

  const starting = service.init();
  await vi.waitFor(() => expect(service.serviceAccounts$.value.size).toBe(1));
  await new Promise(resolve => setTimeout(resolve, 5));
  answer([conversation('0:1:8:90001')]);
  await starting;
  expect(idsOf(service.conversationList)).toBe('0:1:8:90001');
});

it('shows the list of last time, with its names, before the IM cloud has answered', async () => {
  await appStorage.setItem('7_conversation_list_prod', JSON.stringify(three()));
  const accounts = [{senderid: 90001, name: '运营通知', isSubscribe: 1}];
  await appStorage.setItem('7_service_accounts_prod', JSON.stringify(accounts));
  const service = await signIn({init: () => new Promise(() => {})});
  await vi.waitFor(() => expect(service.conversationList).toEqual(three()));
  const [first] = service.conversationList;
  expect(first && service.getServiceAccountByConversation(first)?.name).toBe('运营通知');
});

it('starts again when the network is back', async () => {
  const service = await signIn({getConversationList: three}, 1);
  await vi.waitFor(() => expect(service.loading).toBe(false));
  expect(service.conversationList).toEqual([]);
  DeviceEventEmitter.emit('INNER_NET_REACHED_EVENT');
  await vi.waitFor(() => expect(service.conversationList).toEqual(three()));
});

it('signs in anew when the user asks for the list after a failed start', async () => {
  const init = vi.fn().mockRejectedValueOnce('no');
  const service = await signIn({init, getConversationList: three});
  await vi.waitFor(() => expect(init).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(service.loading).toBe(false));
  expect(service.conversationList).toEqual([]);
  await service.refreshConversationList();
  expect(service.conversationList).toEqual(three());
});
