import { APP_SCHEME, joinQuery, splitAtQuery } from '@/navigation/linking/pathText';
import type { QueryData } from '@/navigation/linking/queryData';

/** Writes values into a path's query, over those of the same name. */
export function toPathWithQuery(path: string, data?: QueryData): string {
  if (!data || Object.keys(data).length === 0) return path;
  const [base, queryText] = splitAtQuery(path);
  const query = new URLSearchParams(queryText);
  for (const [name, value] of Object.entries(data)) if (value != null) query.set(name, String(value));
  return joinQuery(base, query);
}

const stripInternalScheme = (path: string): string =>
  path.toLowerCase().startsWith(APP_SCHEME) ? path.slice(APP_SCHEME.length) : path;

export const resolvePath = (path: string, data?: QueryData): string =>
  toPathWithQuery(stripInternalScheme(path), data);

export function normalizeInternalPath(path: string): string {
  const bare = stripInternalScheme(path).trim();
  return bare.startsWith('/') ? bare : `/${bare}`;
}
