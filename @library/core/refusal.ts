/** Whether a failure says no, as back ends do: they would say so again. */
export const isRefusal = (failure: unknown) => (failure as {isFinal?: unknown} | undefined)?.isFinal === true;
