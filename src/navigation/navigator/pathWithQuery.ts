import { APP_SCHEME } from '@/navigation/linking/pathText';
import { type QueryData, toPathWithQuery } from '@/navigation/linking/queryData';

const stripInternalScheme = (path: string): string =>
  path.toLowerCase().startsWith(APP_SCHEME) ? path.slice(APP_SCHEME.length) : path;

export const resolvePath = (path: string, data?: QueryData): string =>
  toPathWithQuery(stripInternalScheme(path), data);

export function normalizeInternalPath(path: string): string {
  const bare = stripInternalScheme(path).trim();
  return bare.startsWith('/') ? bare : `/${bare}`;
}
