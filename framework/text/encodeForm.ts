/** Percent-encodes a text, including the characters !'()*, which `encodeURIComponent` preserves. */
const encode = (text: string): string =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );

/** Returns whether a value is an array or plain object. Dates and decimals count as single values. */
const isCollection = (value: unknown): value is object =>
  Array.isArray(value) || (typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype);

function toPairs(name: string, value: unknown, toText: (value: unknown) => string): string[] {
  if (value === undefined || value === null) return [];
  if (!isCollection(value)) return [`${encode(name)}=${encode(toText(value))}`];
  return Object.entries(value).flatMap(([key, entry]) => toPairs(`${name}[${key}]`, entry, toText));
}

/** Encodes the fields of a form for a URL or a request body. Entries of arrays and objects are named "name[key]". */
export const encodeForm = (
  fields: Readonly<Record<string, unknown>>,
  toText: (value: unknown) => string = String,
): string =>
  Object.entries(fields)
    .flatMap(([name, value]) => toPairs(name, value, toText))
    .join('&');
