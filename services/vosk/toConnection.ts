import { type PageArguments, paginate } from '@services/storefront/connection';

const LIMIT = 250;

export type ConnectionArguments = PageArguments & { reverse?: boolean | null };

/** Returns a page of a list, which can be reversed. Without a page size, all entries are returned. */
export const toConnection = <T>(
  items: readonly T[],
  getKey: (item: T) => string,
  toNode: (item: T) => object,
  { first, reverse, ...page }: ConnectionArguments,
) => paginate(reverse ? items.toReversed() : items, getKey, toNode, { ...page, first: first ?? LIMIT });
