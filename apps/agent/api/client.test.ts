import type {AxiosResponse} from 'axios';
import {expect, it} from 'vitest';
import {agency} from './client';

it.each([
  [{code: 1, msg: '无操作权限'}, '无操作权限'],
  [{code: 500, message: 'Internal Server Error'}, '接口处理异常，未返回业务处理信息。'],
])('tells a failure in words for users: %o', (data, text) => {
  const answer = {status: 200, headers: {}, config: {}, data} as AxiosResponse;
  expect(() => agency.read(answer)).toThrow(text);
});
