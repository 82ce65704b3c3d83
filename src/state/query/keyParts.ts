import type { QueryKey } from '@tanstack/react-query';

/** The name of a query in breadcrumbs and errors: its key without empty parts. */
export const getKeyParts = (key: QueryKey = []): unknown[] => key.filter(Boolean);
