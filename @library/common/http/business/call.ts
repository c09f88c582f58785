import {type AnswerBody, isUnanswered} from '..';
import type {CallOptions, Changing, Operation} from './backend';

/** The argument for the fields can be left out if none of them is required. */
type Asked<Fields extends object> = object extends Fields
  ? [fields?: Fields, options?: CallOptions]
  : [fields: Fields, options?: CallOptions];

/** Calls `changes` of an operation that has succeeded, or may have, because its answer is lost. */
export async function tellingChanges<Answer>(answer: Promise<Answer>, ...changing: (Changing | undefined)[]) {
  const tell = () => changing.forEach(one => one?.changes?.());
  const given = await answer.catch(error => {
    if (isUnanswered(error)) tell();
    throw error;
  });
  tell();
  return given;
}

/** Sends a request and gives the whole body, for lists that need its `total`. */
export const callForBody = <Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  ...[fields, options]: Asked<Fields>
): Promise<AnswerBody<Data>> =>
  tellingChanges(operation.backend.send(operation, fields, options), operation, options);

/** Sends a request and gives the `data` of its answer; `undefined` if there are none. Fails with a `BackendFailure`. */
export async function call<Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  ...asked: Asked<Fields>
): Promise<Data | undefined> {
  const {data} = await callForBody(operation, ...asked);
  return data ?? undefined;
}
