import type { QueryKey } from '@tanstack/react-query';

/** A list read in pages of another size is another entry. */
export const getPagedKey = (key: QueryKey, pageSize: number | undefined): QueryKey =>
  pageSize === undefined ? key : [...key, `pagesize-${pageSize}`];
