import { isObject } from '@framework/guards/isObject';
import { joinQuery, splitAtQuery } from './pathText';

type QueryData = Record<string, string | number | boolean | null | undefined>;

/** Returns whether a path's query can contain the value. */
export const isPathValue = (value: unknown): value is string | number | boolean =>
  ['string', 'number', 'boolean'].includes(typeof value);

/** Returns the parameters that a path's query can contain, or undefined if there are none. */
export function toQueryData(params: unknown): QueryData | undefined {
  if (!isObject(params)) return undefined;
  const entries = Object.entries(params).filter(
    (entry): entry is [string, QueryData[string]] => entry[1] == null || isPathValue(entry[1]),
  );
  return entries.length > 0 ? Object.fromEntries(entries) : undefined;
}

/** Adds values to a path's query, replacing those with the same name. */
export function toPathWithQuery(path: string, data?: QueryData): string {
  if (!data || Object.keys(data).length === 0) return path;
  const [base, queryText] = splitAtQuery(path);
  const query = new URLSearchParams(queryText);
  for (const [name, value] of Object.entries(data)) if (value != null) query.set(name, String(value));
  return joinQuery(base, query);
}
