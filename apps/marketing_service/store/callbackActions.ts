import {call, type EffectTask} from '@library/core/store';
import {
  BackendFailure,
  type callbackClient,
  type FetchOptions,
  type FetchRequest,
} from '@library/shared/http';

/** Callbacks that tell the sender of an action how its request has ended. */
export type Callbacks<Data = any> = Pick<FetchOptions<Data>, 'success' | 'error' | 'complete'>;
export type CallbackAction<Payload = any> = {type: string; payload: Payload} & Callbacks;

/** Makes an action that starts a request: `getShareUrl({targetId}, {success: showLink})`. */
export const createCallbackAction =
  <Payload extends object = object>(type: string) =>
  (payload?: Payload, callbacks: Callbacks = {}): CallbackAction<Payload | undefined> => ({
    type,
    payload,
    ...callbacks,
  });

/** Sends the request of such an action. Its callbacks get the answer, and nothing is stored. */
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
      // The callbacks have got the failure.
      if (!(failure instanceof BackendFailure)) throw failure;
    }
  };
}
