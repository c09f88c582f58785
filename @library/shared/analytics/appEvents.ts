import {AnalyticsCollector, followUser, operationsOf, showToTesters} from '@library/common/analytics';
import {environment} from '@library/common/config';

type Fields = Readonly<Record<string, unknown>>;

export type EventsOf = {
  appId: number;
  appName: string;
  /** Marks the events as a developer's, which is the default in the test environment. */
  isDev?: boolean;
  /** The name of events that have none of their own. */
  event?: string;
  /** Fields that go with every event, read when it is reported. */
  common?: () => Fields;
  /** Fields that the header of each event has beside the host's fields of the user, read when it is reported. */
  header?: () => Fields;
};

/** The fields of one kind of event, constant or made of the reporter's arguments. `event` is the event's name. */
type Row = Fields | ((...args: any[]) => Fields);
type Reporters<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends (...args: infer Args) => unknown
    ? (...args: Args) => void
    : () => void;
};

/** The events of a micro-app that is an application of its own in analytics. They are the signed-in user's. */
export function appEvents({
  appId,
  appName,
  isDev = environment === 'test',
  event: usualName = 'func_operation',
  common,
  header,
}: EventsOf) {
  const collector = new AnalyticsCollector({appId, appName, isDev});
  collector.addCollectListener(showToTesters);
  followUser(collector);

  const collect = (name: string, params: Fields = {}) => {
    if (header) collector.config(header());
    collector.collectEvent(name, {params: {...common?.(), ...params}});
  };

  const report = (row: Row, args: readonly unknown[]) => {
    const {event = usualName, ...params} = typeof row === 'function' ? row(...args) : row;
    collect(String(event), params);
  };

  return {
    collect,
    /** An action under the host's usual fields: `operation('客户列表', '点击客户', 'FO0057001', (id: string) => ({id}))`. */
    operation: operationsOf(collector).operation,
    /**
     * A reporter for each row:
     * `{pageSeen: {event: 'content_exposure', func_type: '首页'}, chosen: (func_value: string) => ({func_type: '选择', func_value})}`.
     */
    reporters: <const Table extends Readonly<Record<string, Row>>>(table: Table) =>
      Object.fromEntries(
        Object.entries(table).map(([name, row]) => [name, (...args: unknown[]) => report(row, args)]),
      ) as Reporters<Table>,
    /** The user has come to a page of the app. */
    pageView: (source_page: string, current_page: string, ext_info: unknown = '') =>
      collect('page_flow', {source_page, current_page, source: 'ostrel_app', ext_info}),
    /** What the app knows of the user beyond the host. It is forgotten when he signs out. */
    configure: (fields: Fields, user?: Fields) => collector.config(fields, user),
  };
}
