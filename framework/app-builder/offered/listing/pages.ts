import type { ProductIndexRecord } from '@framework/app-builder/components/listing/ProductIndexRecord';

const maxPage = ({ limit, total }: ProductIndexRecord) => (limit && total ? Math.ceil(total / limit) : 1);

/** Whether a listing has further pages: the source tells it, or else the number of pages does. */
export const hasMorePages = (record: ProductIndexRecord): boolean =>
  record.hasNextPage ?? (record.page !== undefined && record.page < maxPage(record));

export const getFirstPage = ({ minPage, page }: ProductIndexRecord): number => minPage || page || 1;

/** The number of products up to the end of the loaded pages, with those on earlier pages that are not loaded. */
export const countProducts = (record: ProductIndexRecord): number =>
  (record.limit ?? 0) * (getFirstPage(record) - 1) + (record.products?.length ?? 0);

/** Adds a page before or after the pages that are loaded already. */
export function joinPages(held: ProductIndexRecord, added: ProductIndexRecord): ProductIndexRecord {
  const isBefore = (added.page ?? 0) < (held.minPage ?? held.page ?? 0);
  const [first, last] = isBefore ? [added, held] : [held, added];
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
