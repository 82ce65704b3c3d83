/** Returns all headers, since Android allows any. */
export const allowHeaders = (headers: Readonly<Record<string, string>>): Record<string, string> => ({
  ...headers,
});

/**
 * For a read-only request: when its connection breaks, the phone may send it again by itself. The header does not leave
 * the phone (`native/SentOnce.kt`).
 */
export const readingHeaders: Readonly<Record<string, string>> = { 'X-Only-Reads': 'true' };
