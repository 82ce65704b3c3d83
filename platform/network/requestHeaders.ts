/** Headers that browsers set themselves, and refuse to take from a page. */
const RESERVED = ['origin', 'user-agent'];

/** The headers that the app may set on its requests. */
export const allowHeaders = (headers: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !RESERVED.includes(name.toLowerCase())));

/** For a request that only reads: a browser retries whatever it wants to, and is told nothing. */
export const readingHeaders: Readonly<Record<string, string>> = {};
