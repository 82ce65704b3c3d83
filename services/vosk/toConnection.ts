import { type PageArguments, paginate } from '@services/storefront/connection';

const LIMIT = 250;

export type ConnectionArguments = PageArguments & { reverse?: boolean | null };

/** Returns a page of a list, which can be reversed. Without a page size, all entries are returned. */
export const toConnection = <T extends { id?: string; handle?: string }>(
  items: readonly T[],
  toNode: (item: T) => object,
  { first, reverse, ...page }: ConnectionArguments,
) => paginate(reverse ? items.toReversed() : items, toNode, { ...page, first: first ?? LIMIT });
