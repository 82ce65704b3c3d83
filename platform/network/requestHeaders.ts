/** Headers that browsers set themselves, and that a page can't set. */
const RESERVED = ['origin', 'user-agent'];

/** Returns the headers that the app may set on its requests. */
export const allowHeaders = (headers: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !RESERVED.includes(name.toLowerCase())));

/** For a read-only request. Empty, since browsers decide about retries by themselves. */
export const readingHeaders: Readonly<Record<string, string>> = {};
