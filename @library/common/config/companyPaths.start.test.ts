import type {InternalAxiosRequestConfig} from 'axios';
import {expect, it, vi} from 'vitest';

const tools = 'https://tools.company.example';
const materials = 'https://materials.company.example';

const paths = {
  '/user/info': '/api/me',
  '/login/test': '/api/begin',
  '/config?key=tools': '/config?key=zorn_tools',
  '/gateway': '/call?app=pellumo',
  '/gateway?path=/sale/info/': '/api/salesperson',
  '/image/*': '/files/*/raw',
  '/planning/*': '/planning/v3/*',
  '/planning/enums': '/enums',
  'lessonsHost/*': '/v2/*',
  'lessonsHost/list': '/lessons',
  '/user/logout': 'api/bye',
};
const page = document.querySelector('#settings');
if (page) page.textContent = JSON.stringify({paths, lessonsHost: [materials, 'https://test.example']});

it('asks for what the company calls it', async () => {
  const tell = vi.spyOn(console, 'error').mockReturnValue();
  const {makeFullPath} = await import('./companyPaths');
  const asked = (path: string, host = tools) => makeFullPath(path, host).replace(host, '');

  expect([
    asked('/user/info'),
    asked('/user/info?id=1'),
    asked('/user/info/all'),
    asked('/config?key=tools'),
    asked('/config?key=roles'),
    asked('/gateway?path=/sale/query/'),
    asked('/gateway?path=/sale/info/'),
    asked('/image/17'),
    asked('/planning/project/list'),
    asked('/planning/enums'),
    asked('/list'),
    asked('/list', materials),
    asked('/list/all', materials),
    asked('/list/all', `${materials}/videos`),
    asked('/user/info', materials),
    asked('/user/logout'),
  ]).toEqual([
    '/api/me',
    '/api/me?id=1',
    '/user/info/all',
    '/config?key=zorn_tools',
    '/config?key=roles',
    '/call?app=pellumo&path=/sale/query/',
    '/api/salesperson',
    '/files/17/raw',
    '/planning/v3/project/list',
    '/enums',
    '/list',
    '/lessons',
    '/v2/list/all',
    '/list/all',
    '/api/me',
    '/user/logout',
  ]);
  // "api/bye" would have made another host.
  expect(tell.mock.calls.map(([text]) => /for "(.*?)"/.exec(text)?.[1])).toEqual(['/user/logout']);
});

it('keeps sessions out of the debug tools also where another path gives them', async () => {
  const [{HttpRecorder}, {DebugSettings}] = await Promise.all([import('../http'), import('.')]);
  vi.spyOn(DebugSettings, 'getHttpRecord').mockReturnValue(true);
  for (const url of [`${tools}/api/begin`, `${tools}/api/me`]) {
    const config = {url} as InternalAxiosRequestConfig;
    HttpRecorder.saveRequest(config);
    HttpRecorder.saveResponse({config, status: 200, headers: {}, data: {data: 'abc'}});
  }
  expect(HttpRecorder.getRecordList(false).map(({response}) => response)).toEqual([
    {desc: '已省略'},
    {data: 'abc'},
  ]);
});
