/*
 * Checks the event collector with client.post and console.log replaced, comparing the arguments
 * that they get. The first test follows events from the phone's cache into requests, the second
 * goes through wrong registrations and look-ups. Collectors stay in one map of the module, so each
 * test registers under names of its own.
 */
import {settings} from '@library/common/config';
import client from '@library/common/http';
import {appStorage} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {ToolkitEventCollector} from './ToolkitEventCollector';

it('keeps events until their user is known and sending is on, in their order', async () => {
  vi.spyOn(settings, 'analyticsHost', 'get').mockReturnValue('https://analytics.example');
  const post = vi.spyOn(client, 'post').mockResolvedValue({});
  const sent = () => post.mock.calls.map(([, body]) => (body as {events: object[]}).events[0]);
  // The cache key is the appName followed by `_cache`. Text that can't be parsed must not cost the
  // events that come after it.
  await appStorage.setItem('tools_cache', '{broken');
  const tools = ToolkitEventCollector.register({appId: 1, appName: 'tools'});

  tools?.collectEvent('first', {params: {extra_params: {a: '名', b: {c: 1}}}});
  tools?.collectEvent('second');
  // Without a user id, this takes both events out of the cache and collectEvent puts them back in
  // the same order.
  await tools?.send();
  tools?.collectEvent('urgent', {}, {force: true});
  await vi.waitFor(() => expect(sent()).toEqual([{event: 'urgent'}]));

  tools?.config({line: 'KQ'}, {user_unique_id: '1000011'});
  await tools?.send();
  // The nested object becomes JSON before it is encoded: {c: 1} gives {"c":1}, then
  // %7B%22c%22%3A1%7D.
  const extra_params = 'a=%E5%90%8D&b=%7B%22c%22%3A1%7D';
  await vi.waitFor(() =>
    expect(sent().slice(1)).toEqual([
      {event: 'first', params: JSON.stringify({extra_params})},
      {event: 'second'},
    ]),
  );
  expect(post).toHaveBeenLastCalledWith(
    'https://analytics.example/v1/json',
    expect.objectContaining({
      header: expect.objectContaining({app_id: 1, app_name: 'tools', custom: '{"line":"KQ"}'}),
      user: {user_unique_id: '1000011'},
    }),
  );
});

it('logs who is registered wrongly or not at all, and gives him nothing', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // Both are static arrow functions that don't use `this`, so they work when taken off the class.
  const {register, getVeskCollect} = ToolkitEventCollector;
  const once = register({appId: 2, appName: 'once'});
  const wrong = [register({appId: 2, appName: 'once'}), register([] as never), register({appId: 2} as never)];
  expect([...wrong, getVeskCollect(''), getVeskCollect('nobody')]).toEqual(Array(5).fill(undefined));
  expect(getVeskCollect('once')).toBe(once);
  expect(log.mock.calls.map(([, text]) => text)).toEqual([
    '该业务 App 已被注册，请更换名字',
    '配置项类型必须为对象',
    '配置项必须包含 appId 和 appName',
    '请传入合法的 appName',
    '请先进行注册',
  ]);
});
