import { type PageArguments, paginate } from '@services/storefront/connection';

const MOST = 250;

export type Page = PageArguments & { reverse?: boolean | null };

/** Every list of the back-end can be read backwards, and is cut into pages only when asked to. */
export const list = <T>(
  items: readonly T[],
  keyOf: (item: T) => string,
  toNode: (item: T) => object,
  { first, reverse, ...page }: Page,
) => paginate(reverse ? items.toReversed() : items, keyOf, toNode, { ...page, first: first ?? MOST });
