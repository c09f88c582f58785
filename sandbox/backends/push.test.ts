import {createECDH, randomBytes} from 'node:crypto';
import type {AddressInfo} from 'node:net';
import {expect, it} from 'vitest';
import type {Answer, Call} from '../backend';
import {listen} from '../serve';
import {createWorld} from '../world';
import {findPerson, type Person} from '../world/people';
import {push} from './push';

it("pushes to closed phones by their browser's service, and forgets those that it calls gone", async () => {
  const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
  let status = 201;
  const received: unknown[] = [];
  const service = await listen(async ({url, headers}, response) => {
    received.push([url, headers['content-encoding'], headers.authorization?.slice(0, 8)]);
    response.writeHead(status).end();
  }, 0);
  const endpoint = `http://127.0.0.1:${(service.address() as AddressInfo).port}`;
  const person = findPerson(1000001) as Person;
  const [token, ended] = [world.openSession(person), world.openSession(person)];
  world.endSession(ended);
  const keys = {
    p256dh: createECDH('prime256v1').generateKeys('base64url'),
    auth: randomBytes(16).toString('base64url'),
  };
  const subscribe = (device: string, own: object) => {
    const body = {device, subscription: {endpoint: `${endpoint}/${device}`, keys}};
    return (push.routes['POST /subscription'] as Answer)({
      world,
      body,
      person,
      token,
      ...own,
    } as unknown as Call);
  };
  subscribe('a', {});
  subscribe('b', {token: ended});
  expect(() => subscribe('c', {person: undefined})).toThrow('请先登录');

  const send = (message: object) => push.orders?.['POST /send']?.({body: message, world});
  expect(await send({title: '新消息'})).toEqual({phones: 0, pushed: 1});
  expect(await send({data: {onlyForTheApp: true}})).toEqual({phones: 0, pushed: 0});
  expect(received).toEqual([['/a', 'aes128gcm', 'vapid t=']]);
  status = 410;
  expect(await send({title: '新消息'})).toMatchObject({
    pushed: 0,
    problems: [expect.stringContaining('410')],
  });
  expect(await send({title: '新消息'})).toEqual({phones: 0, pushed: 0});

  subscribe('d', {});
  service.close();
  service.closeAllConnections();
  expect(await send({title: '新消息'})).toMatchObject({
    pushed: 0,
    problems: [expect.stringContaining("can't be reached")],
  });
});
