import {type AnswerBody, type CallOptions, callForBody, type Operation} from '@library/shared/http';

// The app itself asks with `call`. These names stand ready for code that knows them.

export type GatewayEnvelope<Data = any> = AnswerBody<Data> & {readonly data: Data};
type Asked = {data?: object; userApiConfig?: CallOptions};

const withData = <Data>(body: AnswerBody<Data>): GatewayEnvelope<Data> => ({
  ...body,
  data: body.data ?? ({} as Data),
});

/** Never rejects: a failure gives `undefined`. */
export const fetch = <Data>(
  operation: Operation<any, Data>,
  {data}: Asked = {},
  {customMessage = false} = {},
) => callForBody(operation, data, {quiet: customMessage}).then(withData, () => undefined);

export const fetchAPI = <Data>(operation: Operation<any, Data>, {data, userApiConfig}: Asked = {}) =>
  callForBody(operation, data, userApiConfig).then(withData);

export const requestWrapper =
  <Data>(operation: Operation<any, Data>) =>
  (fields?: object, options?: CallOptions) =>
    callForBody(operation, fields, options);
