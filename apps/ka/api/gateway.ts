import {settings} from '@library/common/config';
import {
  type AnswerBody,
  callForBody,
  hostTexts,
  type Operation,
  type OperationOptions,
} from '@library/shared/http';
import {salesBackend} from '@library/shared/services/sales';
import {ppeHeader} from './lane';

/**
 * The sales system, at the version on which the app was opened. Its new operations take `gatewayOperation`, and users
 * hear of failures by themselves; for all other systems see `systems.ts`.
 */
export const gateway = salesBackend({
  title: '大客 接口请求',
  lanes: {test: settings.testLane, preRelease: ppeHeader},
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
export const gatewayOperation = <Fields extends object = Record<string, unknown>, Data = any>(
  path: string,
  how?: OperationOptions,
) => gateway.operation<Fields, Data>(path, how);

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
