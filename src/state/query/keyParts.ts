import type { QueryKey } from '@tanstack/react-query';

/** The key as it may be noted: a token's refresh is stored under the token that it uses up. */
export const hideSecret = (key: QueryKey): QueryKey =>
  key[1] === 'access-token-refresh' ? key.slice(0, -1) : key;

/** What names a query in breadcrumbs and errors: its key, without what is empty. */
export const getKeyParts = (key: QueryKey = []): unknown[] => hideSecret(key).filter(Boolean);
