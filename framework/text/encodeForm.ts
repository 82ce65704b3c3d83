/** Percent signs for everything that an address may not hold, the marks that are left alone otherwise included. */
const encode = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);

/** Dates, decimals and the like are values themselves. */
const isHolder = (value: unknown): value is object =>
  Array.isArray(value) || (typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype);

function toPairs(name: string, value: unknown, toText: (value: unknown) => string): string[] {
  if (value === undefined || value === null) return [];
  if (!isHolder(value)) return [`${encode(name)}=${encode(toText(value))}`];
  return Object.entries(value).flatMap(([key, entry]) => toPairs(`${name}[${key}]`, entry, toText));
}

/** The fields of a form as an address or a request holds them. What lies in a list or a record goes by "name[key]". */
export const encodeForm = (
  fields: Readonly<Record<string, unknown>>,
  toText: (value: unknown) => string = String,
): string =>
  Object.entries(fields)
    .flatMap(([name, value]) => toPairs(name, value, toText))
    .join('&');
