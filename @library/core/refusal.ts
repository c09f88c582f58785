/** Whether a back end has refused the request, so that the same request would be refused again. */
export const isRefusal = (failure: unknown) => (failure as {isFinal?: unknown} | undefined)?.isFinal === true;
