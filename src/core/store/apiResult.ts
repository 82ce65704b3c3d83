/** The state of an asynchronous result in the store. */
export type APIResult<T = unknown> = { loading: boolean; error?: unknown; value?: T };
