/** What a web page asks of the app. Without `callId` it gets no answer. */
export type BridgeRequest = {method: string; params?: unknown; callId?: number | null};

/** `code` is missing when what failed names none. */
export type BridgeResult = {code?: number; message?: string; data?: unknown};

/**
 * What it gives becomes the answer's `data`; the `code` and `message` of what it throws become the answer's.
 * `document` is aborted once nobody waits for that any more.
 */
export type BridgeApi = (params: any, document: AbortSignal) => unknown;

export type BridgeApiTable = Readonly<Record<string, BridgeApi>>;
