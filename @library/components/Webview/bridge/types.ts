/** A web page's call of a function. Without `callId` it gets no answer. */
export type BridgeRequest = {method: string; params?: unknown; callId?: number | null};

/** The answer. `code` is missing if the error has none. */
export type BridgeResult = {code?: number; message?: string; data?: unknown};

/**
 * A function for web pages. Its result becomes the answer's `data`; the `code` and `message` of an error become the
 * answer's. `document` aborts when the page doesn't need the answer any more.
 */
export type BridgeApi = (params: any, document: AbortSignal) => unknown;

export type BridgeApiTable = Readonly<Record<string, BridgeApi>>;
