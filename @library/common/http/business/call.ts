import {type AnswerBody, isCancelled} from '..';
import type {CallOptions, Changing, Operation} from './backend';

/** Fields may be left out where none is required. */
type Asked<Fields extends object> = object extends Fields
  ? [fields?: Fields, options?: CallOptions]
  : [fields: Fields, options?: CallOptions];

/**
 * The lists of what a request changes hear of it, however it ends: without an answer nobody knows whether it has arrived,
 * and what was refused is mostly another by now.
 */
export async function tellingChanges<Answer>(answer: Promise<Answer>, ...changing: (Changing | undefined)[]) {
  const tell = () => changing.forEach(one => one?.changes?.());
  const given = await answer.catch(error => {
    if (!isCancelled(error)) tell();
    throw error;
  });
  tell();
  return given;
}

/** The whole body of an answer, for lists that tell how many rows there are in all. */
export const callForBody = <Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  ...[fields, options]: Asked<Fields>
): Promise<AnswerBody<Data>> =>
  tellingChanges(operation.backend.send(operation, fields, options), operation, options);

/** What an operation answers; nothing where the back end has nothing. Fails with a `BackendFailure`. */
export async function call<Fields extends object, Data>(
  operation: Operation<Fields, Data>,
  ...asked: Asked<Fields>
): Promise<Data | undefined> {
  const {data} = await callForBody(operation, ...asked);
  return data ?? undefined;
}
