import {call, type EffectTask} from '@library/core/store';
import {
  BackendFailure,
  type callbackClient,
  type FetchOptions,
  type FetchRequest,
} from '@library/shared/http';

/** By which the sender of an action learns how its request ended. */
export type Callbacks<Data = any> = Pick<FetchOptions<Data>, 'success' | 'error' | 'complete'>;
export type CallbackAction<Payload = any> = {type: string; payload: Payload} & Callbacks;

/** Actions that ask for something: `getShareUrl({targetId}, {success: showLink})`. */
export const createCallbackAction =
  <Payload extends object = object>(type: string) =>
  (payload?: Payload, callbacks: Callbacks = {}): CallbackAction<Payload | undefined> => ({
    type,
    payload,
    ...callbacks,
  });

/** Sends what such an action carries, and keeps nothing: its callbacks get the answer. */
export function requestTask(
  fetch: ReturnType<typeof callbackClient>,
  url: FetchRequest['url'],
  options: Pick<FetchOptions, 'replaceNon'> = {},
): EffectTask {
  return function* task(action) {
    const {payload, success, error, complete} = action as CallbackAction;
    try {
      yield* call(fetch, {url, data: payload}, {...options, success, error, complete});
    } catch (failure) {
      // The callbacks have been told.
      if (!(failure instanceof BackendFailure)) throw failure;
    }
  };
}
