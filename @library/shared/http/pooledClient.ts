import {queryString} from '@library/common/http';
import {callForBody, type CallOptions, type Operation} from '@library/common/http/business';

export type PooledOptions = CallOptions & {
  /** Who asks: a newer call of the same place calls off the older one. Unless told, who asks for the same. */
  place?: string;
};

/** Calls of which the newest of each place counts. The ones called off fail with the kind "cancelled". */
export function pooledClient({limit = 20}: {limit?: number} = {}) {
  const running = new Map<string, AbortController>();

  async function send<Fields extends object, Data>(
    operation: Operation<Fields, Data>,
    fields: NoInfer<Fields>,
    {place = '', signal, ...options}: PooledOptions = {},
  ) {
    const query = operation.method === 'GET' ? queryString(fields) : '';
    const name = place || `${operation.backend.address(operation.path)}?${query}`;
    running.get(name)?.abort();
    running.delete(name);
    // The oldest goes on, and nobody calls it off any more.
    const oldest = running.size >= limit ? running.keys().next().value : undefined;
    if (oldest !== undefined) running.delete(oldest);

    const own = new AbortController();
    running.set(name, own);
    const signals = signal ? AbortSignal.any([signal, own.signal]) : own.signal;
    try {
      return await callForBody<any, Data>(operation, fields, {...options, signal: signals});
    } finally {
      if (running.get(name) === own) running.delete(name);
    }
  }

  return {
    callForBody: send,
    async call<Fields extends object, Data>(
      operation: Operation<Fields, Data>,
      fields: NoInfer<Fields>,
      options?: PooledOptions,
    ): Promise<Data | undefined> {
      return (await send(operation, fields, options)).data ?? undefined;
    },
  };
}
