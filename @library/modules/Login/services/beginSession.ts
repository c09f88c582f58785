import {nativeFetch} from '@library/common/http';

const LONGEST_WAIT = 15_000;

/**
 * Requests a session of the single sign-on, which comes as a cookie. `givenUp` cancels the request when the button is
 * pressed again: a late answer would replace the newer session.
 */
export const beginSession = (url: string, request: RequestInit, givenUp: AbortSignal) =>
  nativeFetch(url, {
    method: 'POST',
    ...request,
    signal: AbortSignal.any([givenUp, AbortSignal.timeout(LONGEST_WAIT)]),
  });
