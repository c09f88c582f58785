import appEventBus from '@library/core/eventBus';
import type {AxiosResponse} from 'axios';
import {beforeEach, expect, it, vi} from 'vitest';
import {DebugSettings} from '../config/debugSettings';
import {createWithProxy} from './factory';
import {RequestProxy, swapHost} from './proxy';
import {HttpRecorder} from './recorder';

const PROD = 'https://portal.example';
const TEST = 'https://portal-quenby.example';

function makeClient() {
  const sent: string[] = [];
  const client = createWithProxy({
    debugConfig: {
      saveRequest: true,
      saveResponse: true,
      proxyConfig: {
        title: 'Test',
        envSwitch: true,
        envDescForShow: String,
        canModifyHeaders: true,
        getDefaultHeaders: isProduction => (isProduction ? {} : {lane: 'quenby'}),
        proxyHandler: swapHost(PROD, TEST),
      },
    },
    adapter: async (config): Promise<AxiosResponse> => {
      sent.push(`${config.url} ${config.headers.get('lane') ?? ''}`.trim());
      return {status: 200, statusText: '', headers: {}, config, data: {code: 0, zorn_token: 'secret'}};
    },
  });
  return {client, sent, proxy: RequestProxy.getAllProxies().at(-1) as RequestProxy};
}

beforeEach(() => HttpRecorder.clear());

it("moves an administrator's requests to the other environment, and nobody else's", async () => {
  const {client, sent, proxy} = makeClient();
  proxy.setApiSwitch(false);
  await client.get(`${PROD}/a`);
  appEventBus.resetStore();
  vi.spyOn(DebugSettings, 'getDebugSwitch').mockReturnValue(true);
  await client.get(`${PROD}/a`);
  await client.get(`${PROD}/bff/version/latest`);
  proxy.setHeaders({lane: 'edited'});
  await client.get(`${PROD}/a`);
  proxy.setApiSwitch(true);
  await client.get(`${TEST}/a`);
  expect(sent).toEqual([
    `${PROD}/a`,
    `${TEST}/a quenby`,
    `${PROD}/bff/version/latest`,
    `${TEST}/a edited`,
    `${PROD}/a`,
  ]);
});

it('records a single request that asks for it, or not', async () => {
  vi.spyOn(DebugSettings, 'getHttpRecord').mockReturnValue(true);
  const {client, proxy} = makeClient();
  expect(client.proxyConfig).toBe(proxy);
  await client.get(`${PROD}/left-out`, {debugConfig: {saveRequest: false}});
  const answers = createWithProxy({adapter: client.defaults.adapter});
  await answers.get(`${PROD}/unseen`);
  await answers.get(`${PROD}/seen`, {debugConfig: {saveRequest: true, saveResponse: true}});
  expect(HttpRecorder.getRecordList()).toMatchObject([{aliasUrl: '/seen', response: {code: 0}}]);
});

it('keeps the last 50 requests with their answers, without a secret', async () => {
  const {client} = makeClient();
  await client.get(`${PROD}/unseen`);
  vi.spyOn(DebugSettings, 'getHttpRecord').mockReturnValue(true);
  const body = JSON.stringify({password: 'secret', name: 'a'});
  for (let at = 0; at <= 50; at += 1) await client.post(`${PROD}/${at}?zorn_token=secret`, body);
  const records = HttpRecorder.getRecordList();
  expect(records).toHaveLength(50);
  expect(records[0]).toMatchObject({method: 'POST', statusCode: 200, response: {code: 0}});
  expect(records[49]?.fullUrl).toContain('/1?');
  expect(records[49]?.aliasUrl).toMatch(/^\/1\?/);
  expect(JSON.stringify(records)).not.toContain('secret');
});
