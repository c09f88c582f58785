import {createServer, type Server} from 'node:http';
import type {AddressInfo} from 'node:net';
import {afterAll, beforeAll, expect, it, vi} from 'vitest';
import {createSandbox} from '.';
import {backends} from './backends';
import {startClock} from './clock';

const sandbox = createSandbox(startClock());
let server: Server;
let url = '';

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  server = createServer(async (request, response) => {
    if (!(await sandbox.handle(request, response))) response.end('the app');
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => void server.close());

it('answers for back ends that nobody has built yet, so that gaps are seen', async () => {
  const answer = await fetch(`${url}/prod/sales/api?path=/visit/list`, {method: 'POST'});
  expect(answer.status).toBe(404);
  expect(sandbox.log()).toEqual([
    {method: 'POST', path: '/prod/sales/api?path=/visit/list', status: 404, note: 'unknown path'},
  ]);
  expect(await (await fetch(`${url}/assets/x.js`)).text()).toBe('the app');
});

it('refuses a call without a signature', async () => {
  const unsigned = await (await fetch(`${url}/prod/portal/user/info`)).json();
  expect(unsigned).toEqual({code: -110, data: null, message: '签名校验失败: 没有签名'});
});

it('reads uploads, and gives pictures as they are', async () => {
  const [portal] = backends;
  const answer = vi.fn(({body}) => new Response(body.file, {headers: {'Content-Type': 'image/png'}}));
  Object.assign(portal?.routes ?? {}, {'POST /echo': {needs: 'nothing', answer}});
  const form = new FormData();
  form.set('file', new File(['png'], 'a.png'));
  form.set('title', '图');
  const picture = await fetch(`${url}/prod/portal/echo`, {method: 'POST', body: form});
  expect([picture.headers.get('content-type'), await picture.text()]).toEqual(['image/png', 'png']);
  Object.assign(portal?.routes ?? {}, {'GET /echo': {needs: 'nothing', answer: () => new Response('png')}});
  expect((await fetch(`${url}/prod/portal/echo`, {method: 'HEAD'})).status).toBe(200);
  expect(answer.mock.calls[0]?.[0].body).toMatchObject({title: '图', file: {name: 'a.png'}});
});

it("ends somebody's sessions on all phones, but none that he opens later", async () => {
  const tell = async (order: string, body: object) =>
    (await fetch(`${url}/sandbox/${order}`, {method: 'POST', body: JSON.stringify(body)})).json();
  const pictureFor = async (token: string) => {
    const headers = {'app-portal-user-session': token};
    return (await fetch(`${url}/prod/portal/app_portal/backend/attachment/image/door`, {headers})).status;
  };
  const opened = [1000011, 1000011, 1000001].map(sandbox.openSession);
  expect(await tell('session/end', {account: 'wang.fang'})).toEqual({message: 'done'});
  const later = sandbox.openSession(1000011);
  expect(await Promise.all([...opened, later].map(pictureFor))).toEqual([401, 401, 200, 200]);
  expect(await tell('session/end', {account: 'nobody'})).toEqual({
    message: 'Error: Nobody signs in as "nobody"',
  });
});
