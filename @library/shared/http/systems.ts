import {type AnswerBody, BackendFailure} from '@library/common/http';
import type {BusinessBackend, CallOptions, Method} from '@library/common/http/business';

/** A whole address, asked with GET, or with its method. */
export type SystemRequest = string | {url: string; method?: string};
export type SystemOptions = CallOptions & {dataType?: 'json' | 'formData'};

/**
 * Several back ends in one table, for those who know whole addresses only: the first whose mark stands in the
 * address says how it is asked and what counts as a success. An address of nobody is never asked: it would get
 * the session.
 */
export function systems(table: readonly (readonly [mark: string, backend: BusinessBackend])[]) {
  async function request<Data = any>(
    asked: SystemRequest,
    fields: object = {},
    {dataType = 'json', ...options}: SystemOptions = {},
  ): Promise<AnswerBody<Data>> {
    const {url, method = 'GET'} = typeof asked === 'string' ? {url: asked} : asked;
    const backend = table.find(([mark]) => url.includes(mark))?.[1];
    if (!backend) throw new BackendFailure('refused', '请添加对应的 系统 处理逻辑', {request: {url, method}});
    const how = {
      method: method.toUpperCase() as Method,
      body: dataType === 'json' ? dataType : 'files',
    } as const;
    return backend.send(backend.operation<object, Data>(url, how), fields, options);
  }

  const requestWrapper =
    <Fields extends object = object, Data = any>(asked: SystemRequest, defaults: SystemOptions = {}) =>
    (fields?: Fields, options?: SystemOptions) =>
      request<Data>(asked, fields, {...defaults, ...options});

  return {request, requestWrapper};
}
