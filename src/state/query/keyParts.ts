import type { QueryKey } from '@tanstack/react-query';

/** What names a query in breadcrumbs and errors: its key, without what is empty. */
export const getKeyParts = (key: QueryKey = []): unknown[] => key.filter(Boolean);
