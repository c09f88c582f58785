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
 * The sales system, in the lane that the app was opened with. New operations are made with `gatewayOperation`, and a
 * toast tells of their failures. All other systems are in `systems.ts`.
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

/** The gateway's lists; most have the number of all rows. */
export type ItemList<Row> = {readonly items?: readonly Row[]; readonly total_count?: number};

/** An operation without types has no caller yet: its first caller adds them. */
export const gatewayOperation = <Fields extends object = Record<string, unknown>, Data = any>(
  path: string,
  how?: OperationOptions,
) => gateway.operation<Fields, Data>(path, how);

/**
 * Never rejects: a failure gives `undefined` and a toast, which `customMessage` leaves to the caller. Lists and loads,
 * which need the failure itself, use `call`.
 */
export const fetch = <Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  {data}: {data?: NoInfer<Fields>} = {},
  {customMessage}: {customMessage?: boolean} = {},
): Promise<GatewayEnvelope<Data> | undefined> =>
  callForBody<any, Data>(operation, data, {quiet: customMessage}).then(withData, () => undefined);
