/** What was thrown, as an error. */
export const toError = (failure: unknown) => (failure instanceof Error ? failure : new Error(String(failure)));
