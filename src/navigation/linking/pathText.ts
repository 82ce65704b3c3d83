/** Paths are taken apart here and not by the platform's URL class, whose engines differ on an app's own schemes. */

export const APP_SCHEME = 'corla://';

/** Cut at the first "?", so that an address in the query may hold further ones. */
export function splitAtQuery(path: string): [base: string, query: string] {
  const at = path.indexOf('?');
  return at < 0 ? [path, ''] : [path.slice(0, at), path.slice(at + 1)];
}

export function joinQuery(base: string, query: URLSearchParams): string {
  const text = query.toString();
  return text ? `${base}?${text}` : base;
}

export const dropLeadingSlashes = (path: string): string => path.replace(/^\/+/, '');

/** The text of a path segment; a wrongly encoded one stays as it is. */
export function decodeSegment(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

const SEPARATORS = /[%/?#]/g;

/** Makes a value one segment of a path. Only what would change the path is encoded, so handles stay readable. */
export const encodeSegment = (value: string): string => value.replace(SEPARATORS, encodeURIComponent);
