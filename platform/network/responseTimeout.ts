/**
 * How long any request waits for its response, which is longer than a busy store takes. After that it is unknown
 * whether a change was made.
 */
export const RESPONSE_TIMEOUT_MS = 30_000;
