/** Fails with the bare text, which is what callers compare. */
export const notImplemented = (): Promise<never> => Promise.reject('Not implemented yet');
