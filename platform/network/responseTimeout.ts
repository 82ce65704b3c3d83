/**
 * The timeout of every request, which is longer than a busy store takes. After it, it is unknown whether a mutation
 * succeeded.
 */
export const RESPONSE_TIMEOUT_MS = 30_000;
