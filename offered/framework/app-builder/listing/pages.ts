import type { ProductIndexRecord } from './ProductIndexRecord';

const countPages = ({ limit, total }: ProductIndexRecord) => (limit && total ? Math.ceil(total / limit) : 1);

/** Returns whether a listing has further pages, according to the source, or else to the number of pages. */
export const hasMorePages = (record: ProductIndexRecord): boolean =>
  record.hasNextPage ?? (record.page !== undefined && record.page < countPages(record));

export const getFirstPage = ({ minPage, page }: ProductIndexRecord): number => minPage || page || 1;

/** Returns the number of products up to the end of the loaded pages, including earlier pages. */
export const countProducts = (record: ProductIndexRecord): number =>
  (record.limit ?? 0) * (getFirstPage(record) - 1) + (record.products?.length ?? 0);

/** Adds a page before or after the loaded ones. */
export function joinPages(current: ProductIndexRecord, added: ProductIndexRecord): ProductIndexRecord {
  const isBefore = (added.page ?? 0) < (current.minPage ?? current.page ?? 0);
  const [first, last] = isBefore ? [added, current] : [current, added];
  const products = new Map(
    [first, last].flatMap(({ products: each = [] }) => each.map((product) => [product.id, product] as const)),
  );
  return {
    ...added,
    products: [...products.values()],
    minPage: first.minPage ?? first.page,
    hasPrevPage: first.hasPrevPage,
    prevCursor: first.prevCursor,
    page: last.page,
    hasNextPage: last.hasNextPage,
    nextCursor: last.nextCursor,
  };
}
