/** Percent-encodes a text, including the marks !'()*, which `encodeURIComponent` leaves as they are. */
const encode = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);

/** Whether a value is a list or a plain record. Dates and decimals count as single values. */
const isHolder = (value: unknown): value is object =>
  Array.isArray(value) || (typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype);

function toPairs(name: string, value: unknown, toText: (value: unknown) => string): string[] {
  if (value === undefined || value === null) return [];
  if (!isHolder(value)) return [`${encode(name)}=${encode(toText(value))}`];
  return Object.entries(value).flatMap(([key, entry]) => toPairs(`${name}[${key}]`, entry, toText));
}

/**
 * Writes the fields of a form for an address or a request's body. Entries of lists and records are called "name[key]".
 */
export const encodeForm = (
  fields: Readonly<Record<string, unknown>>,
  toText: (value: unknown) => string = String,
): string =>
  Object.entries(fields)
    .flatMap(([name, value]) => toPairs(name, value, toText))
    .join('&');
