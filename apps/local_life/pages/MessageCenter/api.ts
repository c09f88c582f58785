import type {Id} from '@library/core/id';
import {oncePerUser} from '@library/shared/data';
import {BackendFailure, businessBackend, call, callForBody, listOf} from '@library/shared/http';
import {settings} from '../../settings';

export type MessageItem = string | {readonly value?: string; readonly url?: string} | null;
export type LocalMessage = {
  readonly message_id: Id;
  /** HTML from outside. */
  readonly content?: string | null;
  readonly receive_time?: string;
  readonly message_group_name?: string;
  readonly is_read?: number;
  readonly ext_info?: {
    readonly items?: Readonly<Record<string, MessageItem>> | null;
    readonly message_type?: number | null;
    readonly action_module?: string | null;
    readonly params?: Readonly<Record<string, unknown>> | null;
  } | null;
};

const service = businessBackend({
  title: '本地消息接口请求',
  host: settings.in('production').localMessagesHost,
  testHost: settings.in('test').localMessagesHost,
  prefix: '/api/v1',
  successCode: 1,
  noRightsCodes: [-101],
  body: 'form',
  timeout: 150_000,
  textFields: ['msg'],
});
export const authorise = service.operation<{source_key: string; token: string}, {api_token?: string}>(
  '/auth/',
);
const messages = service.operation<{api_token: string; page: number; limit: number}, readonly LocalMessage[]>(
  '/receiver/inline/messages/',
);
const read = service.operation<{api_token: string; ids: readonly string[]}>(
  '/receiver/inline/callback/messages/',
);

const askToken = oncePerUser(async () => {
  const who = {source_key: settings.localMessagesKey, token: settings.localMessagesToken};
  const {api_token, data} = await callForBody(authorise, who);
  return String(data?.api_token ?? api_token ?? '');
});

/** Calls the service with the user's token. An expired one is renewed once. */
async function withToken<Answer>(ask: (api_token: string) => Promise<Answer>): Promise<Answer> {
  try {
    return await ask(await askToken());
  } catch (error) {
    if (!(error instanceof BackendFailure) || error.code !== 401) throw error;
    askToken.forget();
    return ask(await askToken());
  }
}

export const messageApi = {
  list: (page: number, limit: number) =>
    withToken(async api_token => listOf<LocalMessage>(await call(messages, {api_token, page, limit}))),
  read: (ids: readonly string[]) => withToken(api_token => call(read, {api_token, ids})),
};
