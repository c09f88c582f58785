import {fetchCaller} from '@library/common/http';
import {IM_GET_MESSAGE_NORMAL_LIST} from '@library/common/http/paths';
import {userInstance} from '@library/common/session';
import {storeFactory} from '@library/core/store';
import {beforeEach, expect, it, vi} from 'vitest';
import {Toast} from 'vantel';
import {MessageUnreadCenter} from '../unread/MessageUnreadCenter';
import {messageApi} from './api';
import {previewOf} from './lists';
import {saga} from './sagas';
import {actions, messagePageOf, reducer} from './slice';
import type {PrivateConversation} from './types';

const customer = (clientId: string, more: Partial<PrivateConversation> = {}): PrivateConversation => ({
  clientId,
  lastActiveTime: 100,
  isTop: 0,
  isNoDisturb: 0,
  ...more,
});
const page = (normal: PrivateConversation[], more: {isLast?: boolean; top?: PrivateConversation[]} = {}) => ({
  normal,
  isLast: false,
  length: 20,
  top: [],
  ...more,
});

const settled = () => new Promise(resolve => setTimeout(resolve, 5));
const idsOf = (list: readonly PrivateConversation[]) => list.map(({clientId}) => clientId).join(' ');

let store: ReturnType<typeof storeFactory>;
const state = () => messagePageOf(store.getState());
const shown = () => {
  const {messageTopList, messageNormalList, config} = state();
  return {top: idsOf(messageTopList), normal: idsOf(messageNormalList), index: config.index};
};

beforeEach(() => {
  userInstance.setInfo({employeeId: 1});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  store = storeFactory({MessagePage: reducer}, [saga]);
  vi.spyOn(messageApi, 'hasUnread').mockResolvedValue(false);
});

async function load(...answers: (ReturnType<typeof page> | Error)[]) {
  const listPage = vi.spyOn(messageApi, 'listPage');
  for (const [at, answer] of answers.entries()) {
    if (answer instanceof Error) listPage.mockRejectedValueOnce(answer);
    else listPage.mockResolvedValueOnce(answer);
    store.dispatch(actions.getMessageList(at === 0 ? 'first' : 'next'));
    await settled();
  }
  return listPage;
}

/** The next answer comes when it is told to. */
function later(listPage: Awaited<ReturnType<typeof load>>) {
  let answer: ((rows: ReturnType<typeof page>) => void) | undefined;
  listPage.mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  return (rows: ReturnType<typeof page>) => answer?.(rows);
}

it('appends pages until the last one, and keeps what it has when one fails', async () => {
  const listPage = await load(
    page([customer('a')], {top: [customer('t', {isTop: 1})]}),
    new Error('offline'),
  );
  expect(shown()).toEqual({top: 't', normal: 'a', index: 20});
  expect(state().config).toMatchObject({hasFailed: true, isWaitForRequest: false, loading: false});

  // The back end's list has moved down since: "a" comes once more.
  listPage.mockResolvedValueOnce(page([customer('a'), customer('b')], {isLast: true}));
  store.dispatch(actions.getMessageList('next'));
  await settled();
  expect(shown()).toEqual({top: '', normal: 'a b', index: -1});
  store.dispatch(actions.getMessageList('next'));
  expect(listPage).toHaveBeenCalledTimes(3);
});

it('shows only the rows of the refresh that came while a further page was on its way', async () => {
  const listPage = await load(page([customer('old')]));
  const answerNext = later(listPage);
  store.dispatch(actions.getMessageList('next'));
  listPage.mockResolvedValueOnce(page([customer('new')]));
  store.dispatch(actions.getMessageList('first'));
  answerNext(page([customer('late')]));
  await settled();
  expect(shown().normal).toBe('new');
});

it('asks for no further page while it loads anew, which that page would end', async () => {
  const listPage = await load(page([customer('old')]));
  const answer = later(listPage);
  store.dispatch(actions.getMessageList('first'));
  expect(state().config).toMatchObject({isWaitForRequest: true, loading: false, index: 0});
  answer(page([customer('new')]));
  await settled();
  expect(state().config).toMatchObject({isWaitForRequest: false, index: 20});
});

it('passes over pages that hold service accounts alone', async () => {
  const service = {chatVoList: [customer('s', {isService: 1})], finalData: false};
  const customers = {chatVoList: [customer('a')], finalData: false};
  const get = vi.spyOn(fetchCaller, 'get').mockImplementation(async (path, {params} = {}) => {
    if (path !== IM_GET_MESSAGE_NORMAL_LIST) return [];
    return (params as {index: number}).index < 40 ? service : customers;
  });
  store.dispatch(actions.getMessageList('first'));
  await settled();
  expect(shown()).toEqual({top: '', normal: 'a', index: 60});
  get.mockRestore();
});

it('reaches as far as before when the user comes back from a conversation further down', async () => {
  await load(page([customer('a')]), page([customer('b'), customer('c')]));
  const pages = [[customer('c'), customer('a')], [customer('a'), customer('b')], [customer('d')]];
  const get = vi.spyOn(fetchCaller, 'get').mockImplementation(async (path, {params} = {}) => {
    if (path !== IM_GET_MESSAGE_NORMAL_LIST) return [];
    return {chatVoList: pages[(params as {index: number}).index / 20], finalData: false};
  });
  store.dispatch(actions.getMessageList('held'));
  await settled();
  expect(shown()).toEqual({top: '', normal: 'c a b', index: 40});
  get.mockRestore();
});

it('takes up what is pushed, also while the list is on its way', async () => {
  const listPage = await load(page([customer('a'), customer('b')]));
  const push = (...list: PrivateConversation[]) => store.dispatch(actions.updateWebsocketData(list));
  push(
    customer('x', {lastActiveTime: 200, messageType: 0}),
    customer('y', {lastActiveTime: 201, existUnreadMessage: true}),
    customer('b', {lastActiveTime: 202}),
    customer('t', {isTop: 1}),
    customer('service', {isService: 1}),
  );
  expect(shown()).toEqual({top: 't', normal: 'x y b a', index: 22});
  expect(previewOf(state().messageNormalList[0] as PrivateConversation)).toBe('[卡片消息]');
  await settled();
  expect(MessageUnreadCenter.getUnread().unreadIM).toBe(1);

  push(customer(''), customer('z'));
  push(customer('a'), customer('y', {lastActiveTime: 201}));
  expect(shown().normal).toBe('x y b a');

  const answer = later(listPage);
  store.dispatch(actions.getMessageList('first'));
  push(customer('late', {lastActiveTime: 300}), customer('b'));
  answer(page([customer('a'), customer('b')]));
  await settled();
  expect(shown().normal).toBe('late a b');
});

it('asks the back end whether somebody waits further down than the list reaches', async () => {
  const hasUnread = vi.mocked(messageApi.hasUnread).mockResolvedValue(true);
  const unread = () => MessageUnreadCenter.getUnread().unreadIM;
  await load(page([customer('a')]));
  expect(unread()).toBe(1);
  await load(page([customer('a')], {isLast: true}));
  expect([unread(), hasUnread.mock.calls.length]).toEqual([0, 1]);

  let answer = (_hasUnread: boolean) => {};
  hasUnread.mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  await load(page([customer('a')]));
  store.dispatch(actions.updateWebsocketData([customer('late', {existUnreadMessage: true})]));
  answer(false);
  await settled();
  expect(state().config.hasRedDot).toBe(true);
  // The user has read that message, and the list isn't loaded again yet.
  hasUnread.mockResolvedValueOnce(false);
  store.dispatch(actions.getMessageUnread());
  await settled();
  expect(state().config.hasRedDot).toBe(false);
});

it('keeps its rows when a load has failed that the user has not asked for', async () => {
  const told = vi.spyOn(Toast, 'error').mockReturnValue(1);
  await load(page([customer('a')]), page([customer('b')]));
  vi.spyOn(messageApi, 'change').mockResolvedValue(null);
  const listPage = vi.spyOn(messageApi, 'listPage').mockRejectedValue(new Error('offline'));
  store.dispatch(actions.getMessageList('held'));
  await settled();
  expect(shown()).toEqual({top: '', normal: 'a b', index: 40});
  store.dispatch(actions.setMessageSetting({clientId: 'a', employeeId: 1, setType: 'top', isTop: 1}));
  await settled();
  expect(shown()).toEqual({top: '', normal: 'a b', index: 40});
  expect(state().messageNormalList.map(({isTop}) => isTop)).toEqual([1, 0]);
  expect(state().config).toMatchObject({loading: false, isWaitForRequest: false});
  expect([told.mock.calls.length, listPage.mock.calls.length]).toEqual([0, 4]);
});

const wish = (clientId: string, isNoDisturb: number) =>
  actions.setMessageSetting({clientId, employeeId: 1, setType: 'ignore', isNoDisturb});

it('mutes several conversations at once, each once, and leaves alone what the back end refuses', async () => {
  const both = customer('a', {isTop: 1, existUnreadMessage: true});
  await load(page([customer('a'), customer('b'), customer('c')], {top: [both]}));
  store.dispatch(actions.updateActiveMessageClient(customer('b')));
  const change = vi
    .spyOn(messageApi, 'change')
    .mockImplementation(async ({clientId}) => (clientId === 'c' ? Promise.reject(new Error('no')) : null));
  for (const clientId of ['a', 'a', 'c', 'b']) store.dispatch(wish(clientId, 1));
  await vi.waitFor(() => expect(change).toHaveBeenCalledTimes(3));
  await settled();

  const muted = ({messageTopList, messageNormalList} = state()) =>
    [...messageTopList, ...messageNormalList].map(one => one.isNoDisturb);
  expect(muted()).toEqual([1, 0, 1, 0]);
  expect(state().activeMessageClient).toMatchObject({clientId: 'b', isNoDisturb: 1});
  expect(MessageUnreadCenter.getUnread().unreadIM).toBe(0);
});

it.each([
  ['link', async () => 'https://chat.example/b'],
  ['failure', () => Promise.reject(new Error('offline'))],
])(
  'gives no conversation the %s of another one, to which its user has only just been',
  async (_what, answer) => {
    vi.spyOn(messageApi, 'chatLink').mockImplementation(answer);
    store.dispatch(actions.updateActiveMessageClient(customer('b')));
    store.dispatch(actions.getMessageChatLink(customer('b')));
    store.dispatch(actions.updateActiveMessageClient(customer('a')));
    await settled();
    expect(state().messageChatLink).toBe('');
  },
);
