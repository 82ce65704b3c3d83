/** Headers that browsers set themselves, and that a page can't set. */
const FORBIDDEN = ['origin', 'user-agent'];

/** Returns the headers that the app may set on its requests. */
export const removeForbiddenHeaders = (headers: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !FORBIDDEN.includes(name.toLowerCase())));

/** Marks a read-only request on phones. Empty, since browsers decide about retries by themselves. */
export const retryableRequestHeaders: Readonly<Record<string, string>> = {};
