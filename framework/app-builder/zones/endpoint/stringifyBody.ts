import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import Big from 'big.js';

export type Body = Readonly<Record<string, unknown>>;

/** Also the marks that are otherwise left as they are. */
const encode = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);

/** Dates and the like are values themselves. */
const isHolder = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !(value instanceof Date || value instanceof Big);

/** What lies in a list or a record goes by "name[key]". What holds nothing is left out. */
function toPairs(name: string, value: unknown): string[] {
  if (value === undefined || value === null) return [];
  if (!isHolder(value)) return [`${encode(name)}=${encode(outputToString(value))}`];
  return Object.entries(value).flatMap(([key, entry]) => toPairs(`${name}[${key}]`, entry));
}

/** What is sent of a body: the record itself, for a client that writes JSON, or the text of a form. */
export function stringifyBody(body: Body | undefined, contentType: string): Body | string | undefined {
  if (!body) return undefined;
  if (contentType === 'json') return body;
  if (contentType !== 'formData') return undefined;
  return Object.entries(body)
    .flatMap(([name, value]) => toPairs(name, value))
    .join('&');
}
