/**
 * How long any request waits for its answer, which is longer than a busy store takes. After that it is unknown whether a
 * change was made.
 */
export const ANSWER_TIMEOUT_MS = 30_000;
