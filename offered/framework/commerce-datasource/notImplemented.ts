/** Rejects with a string, because callers compare it. */
export const notImplemented = (): Promise<never> => Promise.reject('Not implemented yet');
