import type {Operation} from '@library/shared/http';
import {vi} from 'vitest';

/** Plays the data that answer one operation's fields. Its back end goes on answering the others. */
export function answersTo<Fields extends object, Data>(operation: Operation<Fields, Data>) {
  const {backend} = operation;
  const answer = vi.fn<(fields: Fields) => Promise<Data | null>>();
  const send = async (_operation: unknown, fields: Fields) => ({data: await answer(fields)});
  vi.spyOn(operation as {backend: object}, 'backend', 'get').mockReturnValue({...backend, send});
  return answer;
}
