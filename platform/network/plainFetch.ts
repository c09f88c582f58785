const LONGEST_WAIT = 15_000;

export const NO_CONNECTION = 'Network request failed';

/** `fetch` with cookies. A failed connection gives the same error in all browsers. */
export async function plainFetch(url: string, options: RequestInit = {}): Promise<Response> {
  try {
    return await fetch(url, {credentials: 'include', signal: AbortSignal.timeout(LONGEST_WAIT), ...options});
  } catch (error) {
    if (options.signal?.aborted) throw error;
    throw new TypeError(NO_CONNECTION, {cause: error});
  }
}
