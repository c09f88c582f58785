import {nativeFetch} from '@library/common/http';

const LONGEST_WAIT = 15_000;

/**
 * Asks for a session of single sign-on, which comes as a cookie. A press that a newer one has replaced gives its own
 * up: answered late, it would take the newer one's place.
 */
export const beginSession = (url: string, request: RequestInit, givenUp: AbortSignal) =>
  nativeFetch(url, {
    method: 'POST',
    ...request,
    signal: AbortSignal.any([givenUp, AbortSignal.timeout(LONGEST_WAIT)]),
  });
