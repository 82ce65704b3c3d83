/** Returns all headers, since Android allows any. */
export const removeForbiddenHeaders = (
  headers: Readonly<Record<string, string>>,
): Record<string, string> => ({
  ...headers,
});

/**
 * Marks a read-only request, which the phone may send again by itself when the connection breaks. The header is removed
 * before the request is sent (`native/SentOnce.kt`).
 */
export const retryableRequestHeaders: Readonly<Record<string, string>> = { 'X-Only-Reads': 'true' };
