import { markSelectable } from '@/commerce/products/options';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { queryClient } from '@/core/query/queryClient';
import type { CorlaProduct, ListProduct, PageProduct } from '@/records/shop/CorlaProduct';

type CachedProduct = ListProduct | PageProduct;

const isProduct = (part: object): part is CachedProduct =>
  'type' in part && (part.type === PRODUCT_TYPE.REDUCED || part.type === PRODUCT_TYPE.FULL);

/** The products in each part of a cached response, which are collected once. */
const productsByPart = new WeakMap<object, readonly CachedProduct[]>();

function listProducts(part: unknown): readonly CachedProduct[] {
  if (typeof part !== 'object' || part === null) return [];
  if (isProduct(part)) return [part];
  const listed = productsByPart.get(part);
  if (listed) return listed;
  // A part may contain itself.
  productsByPart.set(part, []);
  const products = Object.values(part).flatMap(listProducts);
  if (products.length) productsByPart.set(part, products);
  return products;
}

/** Finds a product by its id or handle in the newest cached response that has it, such as the list with its tile. */
export function findCachedProduct(name: string): CachedProduct | undefined {
  const queries = queryClient.getQueryCache().getAll();
  for (const { state } of queries.sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)) {
    const product = listProducts(state.data).find(({ id, slug }) => id === name || slug === name);
    if (product) return product;
  }
}

type Offer = Pick<
  CorlaProduct,
  'available' | 'maxPrice' | 'minPrice' | 'originalPrice' | 'tags' | 'variants'
>;

/** Returns what both a tile and a page show of a product, to compare its records. */
export function describeOffer(product: Offer): string {
  const { available, maxPrice, minPrice, originalPrice, tags, variants } = product;
  const prices = [minPrice, maxPrice, originalPrice].map((price) => price?.value);
  const sizes = variants?.map((variant) => [variant.id, variant.available]);
  return JSON.stringify([available, prices, sizes, tags]);
}

/**
 * Updates every cached record of a product that shows something else. Doesn't change `dataUpdatedAt`, so stale lists
 * stay stale.
 */
export function updateCachedProduct(
  id: string,
  getChanges: (product: CachedProduct) => Partial<CachedProduct>,
): void {
  const isOutdated = (product: CachedProduct): boolean =>
    product.id === id && describeOffer({ ...product, ...getChanges(product) }) !== describeOffer(product);
  const update = (part: unknown): unknown => {
    // Lists render again for each new object.
    if (!listProducts(part).some(isOutdated)) return part;
    if (Array.isArray(part)) return part.map(update);
    const record = Object(part);
    if (isProduct(record)) return { ...record, ...getChanges(record) };
    return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, update(value)]));
  };
  for (const query of queryClient.getQueryCache().getAll()) {
    const data = update(query.state.data);
    if (data !== query.state.data) query.setState({ data });
  }
}

/** Marks a product, or one of its sizes, as sold out in all cached records. */
export const markSoldOut = (id: string, variantId?: string): void =>
  updateCachedProduct(id, ({ options, variants }) => {
    const updatedVariants = variants?.map((variant) =>
      variantId && variant.id !== variantId ? variant : { ...variant, available: false },
    );
    const available = updatedVariants?.some((variant) => variant.available) ?? false;
    return { available, options: markSelectable(options, updatedVariants), variants: updatedVariants };
  });
