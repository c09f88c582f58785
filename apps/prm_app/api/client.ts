import {businessBackend, call, type CallOptions, hostTexts} from '@library/shared/http';
import {settings} from '../settings';

const channel = businessBackend({
  title: '渠道 接口请求',
  host: settings.in('production').channelHost,
  testHost: settings.in('test').channelHost,
  lanes: {test: settings.channelTestLane, preRelease: settings.channelPreReleaseLane},
  lanesOnlyWithTools: true,
  prefix: '/apps/prm/backend',
  method: 'GET',
  query: {lists: settings.channelRepeatsLists ? 'repeated' : 'json'},
  timeout: 120_000, // reports over long periods take their time, a dead connection has to end
  answersWithoutEnvelope: true,
  textFields: ['msg', 'message', 'errMsg'],
  texts: {...hostTexts, refused: '网络异常，请重试', offline: '网络异常，请检查连接'},
  toasts: ['refused', 'status', 'offline', 'timeout'],
});

export type Endpoint<Fields extends object, Data> = {
  (fields: Fields, options?: CallOptions): Promise<Data | undefined>;
  /** The path and the category, for answers that are kept. */
  readonly title?: string;
};
/** An operation of the channel's back end. Those for figures need a `cardCategory`. */
export function endpoint<Fields extends object, Data>(
  path: string,
  cardCategory?: string,
): Endpoint<Fields, Data> {
  const operation = channel.operation<Fields & {cardCategory?: string | undefined}, Data>(path);
  const ask = (fields: Fields, options?: CallOptions) => call(operation, {...fields, cardCategory}, options);
  return Object.assign(ask, {title: `${path} ${cardCategory}`});
}
