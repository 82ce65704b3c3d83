import type { QueryKey } from '@tanstack/react-query';

/** Adds the page size to a key: the same list in pages of another size is another entry. */
export const getPagedKey = (key: QueryKey, pageSize: number | undefined): QueryKey =>
  pageSize === undefined ? key : [...key, `pagesize-${pageSize}`];
