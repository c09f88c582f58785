import {settings} from '@library/common/config';
import {type AnswerBody, businessBackend, callForBody, hostTexts, type Operation} from '@library/shared/http';
import {salesHosts} from './hosts';
import {ppeHeader} from './lane';

/** The sales system. One address takes everything, and is told by a parameter what it is asked for. */
export const gateway = businessBackend({
  title: '大客 接口请求',
  host: salesHosts.host,
  prefix: '/apps/tamsk/request.ajax',
  testHost: settings.crmTestGateway,
  testPrefix: '',
  lanes: {test: settings.testLane, preRelease: ppeHeader},
  successCode: 200,
  noRightsCodes: [814, 515],
  textFields: ['msg', 'message'],
  texts: hostTexts,
  toasts: ['refused', 'status', 'offline', 'timeout'],
});

/** An answer whose data is never missing. */
export type GatewayEnvelope<Data = any> = AnswerBody<Data> & {readonly data: Data};

export const withData = <Data>(body: AnswerBody<Data>): GatewayEnvelope<Data> => ({
  ...body,
  data: body.data ?? ({} as Data),
});

/** Its lists, mostly with the number of all rows. */
export type ItemList<Row> = {readonly items?: readonly Row[]; readonly total_count?: number};

/** Operations without types get them from the first who calls them. */
export const gatewayOperation = <Fields extends object = Record<string, unknown>, Data = any>(path: string) =>
  gateway.operation<Fields, Data>(`?path=${encodeURIComponent(path)}`);

/**
 * Never rejects: a failure is told by a toast, unless the caller tells of it himself, and gives nothing. Who wants to
 * catch failures, as lists and loads do, uses `call`.
 */
export const fetch = <Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  {data}: {data?: NoInfer<Fields>} = {},
  {customMessage}: {customMessage?: boolean} = {},
): Promise<GatewayEnvelope<Data> | undefined> =>
  callForBody<any, Data>(operation, data, {quiet: customMessage}).then(withData, () => undefined);
