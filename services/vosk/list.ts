import { type PageArguments, paginate } from '@services/storefront/connection';

const LIMIT = 250;

export type Page = PageArguments & { reverse?: boolean | null };

/** Returns a page of a list, which can be reversed. Without a page size, all entries are returned. */
export const list = <T>(
  items: readonly T[],
  getKey: (item: T) => string,
  toNode: (item: T) => object,
  { first, reverse, ...page }: Page,
) => paginate(reverse ? items.toReversed() : items, getKey, toNode, { ...page, first: first ?? LIMIT });
