import type {AnswerBody} from '..';
import type {CallOptions, Operation} from './backend';

/** Fields may be left out where none is required. */
type Asked<Fields extends object> = object extends Fields
  ? [fields?: Fields, options?: CallOptions]
  : [fields: Fields, options?: CallOptions];

/** The whole body of an answer, for lists that tell how many rows there are in all. */
export const callForBody = <Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  ...[fields, options]: Asked<Fields>
): Promise<AnswerBody<Data>> => operation.backend.send(operation, fields, options);

/** What an operation answers; nothing where the back end has nothing. Fails with a `BackendFailure`. */
export async function call<Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  ...asked: Asked<Fields>
): Promise<Data | undefined> {
  const {data} = await callForBody(operation, ...asked);
  return data ?? undefined;
}
