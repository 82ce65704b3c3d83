/** Rejects with the bare text, because callers compare it. */
export const notImplemented = (): Promise<never> => Promise.reject('Not implemented yet');
