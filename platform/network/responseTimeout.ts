/** The timeout of every request. Even a busy store responds sooner. After it, a mutation's outcome is unknown. */
export const RESPONSE_TIMEOUT_MS = 30_000;
