/* String functions for paths. They don't use the URL class, since JavaScript engines differ on custom schemes. */

export const APP_SCHEME = 'corla://';

/** Splits at the first "?", since a URL in the query may have further ones. */
export function splitAtQuery(path: string): [base: string, query: string] {
  const at = path.indexOf('?');
  return at < 0 ? [path, ''] : [path.slice(0, at), path.slice(at + 1)];
}

export function joinQuery(base: string, query: URLSearchParams): string {
  const text = query.toString();
  return text ? `${base}?${text}` : base;
}

export const dropLeadingSlashes = (path: string): string => path.replace(/^\/+/, '');

export const dropOuterSlashes = (path: string): string => dropLeadingSlashes(path).replace(/\/+$/, '');

const SEPARATORS = /[%/?#]/g;

/** Encodes a value as one segment of a path. Only encodes separators, so that handles stay readable. */
export const encodeSegment = (value: string): string => value.replace(SEPARATORS, encodeURIComponent);
