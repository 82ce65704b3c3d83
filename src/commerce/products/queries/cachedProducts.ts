import { markSelectable } from '@/commerce/products/options';
import type { HasChanged } from '@/core/changes/createChangeDetector';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { queryClient } from '@/core/query/queryClient';
import type { CorlaProduct, FullProduct, ListProduct } from '@/records/shop/CorlaProduct';
import { writeUnlessChanged } from '@/state/query/setQueryData';
import { updateColorAvailability } from './availability';

/*
 * The cache keys of products, with decoded ids. A complete product is stored under its id, its handle, and the name by
 * which it was requested.
 */

export const getProductKey = (id: string) => ['shopify', 'product', id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

type CachedProduct = ListProduct | FullProduct;

const isProduct = (node: object): node is CachedProduct =>
  'type' in node && (node.type === PRODUCT_TYPE.REDUCED || node.type === PRODUCT_TYPE.FULL);

/** The products in each object or array of a cached response. They are collected once. */
const productsByNode = new WeakMap<object, readonly CachedProduct[]>();

function collectProducts(node: unknown): readonly CachedProduct[] {
  if (typeof node !== 'object' || node === null) return [];
  if (isProduct(node)) return [node];
  const collected = productsByNode.get(node);
  if (collected) return collected;
  // An object may contain itself.
  productsByNode.set(node, []);
  const products = Object.values(node).flatMap(collectProducts);
  if (products.length) productsByNode.set(node, products);
  return products;
}

/** Finds a product by its id or handle in the newest cached response that has it, such as the list with its tile. */
export function findCachedProduct(idOrHandle: string): CachedProduct | undefined {
  const queries = queryClient.getQueryCache().getAll();
  for (const { state } of queries.sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)) {
    const product = collectProducts(state.data).find(
      ({ id, slug }) => id === idOrHandle || slug === idOrHandle,
    );
    if (product) return product;
  }
}

/** `CorlaProduct` as one record instead of a union, which changed copies would not fit. */
type ProductFields = Pick<CorlaProduct, keyof CorlaProduct>;

/** Returns the data that both a tile and a page show. */
function getTileFields(product: ProductFields) {
  const { available, maxPrice, minPrice, options, originalPrice, price, tags, variants } = product;
  return { available, maxPrice, minPrice, options, originalPrice, price, tags, variants };
}

/** Returns this data as a string, to compare two records of a product. */
export function getProductFingerprint(product: ProductFields): string {
  // A tile has other `options`, no `price` if its sizes differ in price, and sometimes an empty list of tags.
  const { options, price, tags = [], variants, ...others } = getTileFields(product);
  return JSON.stringify({ ...others, tags, sizes: variants?.map(({ available, id }) => [id, available]) });
}

/**
 * Updates every cached record of a product whose visible data differs. Doesn't change `dataUpdatedAt`, so stale lists
 * stay stale.
 */
function updateCachedProduct(
  id: string,
  getChanges: (product: CachedProduct) => Partial<CachedProduct>,
): void {
  const isOutdated = (product: CachedProduct): boolean =>
    product.id === id &&
    getProductFingerprint({ ...product, ...getChanges(product) }) !== getProductFingerprint(product);
  const update = (node: unknown): unknown => {
    // Lists render again for each new object.
    if (!collectProducts(node).some(isOutdated)) return node;
    if (Array.isArray(node)) return node.map(update);
    const record = Object(node);
    if (isProduct(record)) return { ...record, ...getChanges(record) };
    return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, update(value)]));
  };
  for (const query of queryClient.getQueryCache().getAll()) {
    const data = update(query.state.data);
    if (data !== query.state.data) query.setState({ data });
  }
}

/** Caches a complete product, unless the shopper has changed the currency since the request. */
export function cacheProduct(product: FullProduct, hasChanged: HasChanged): void {
  if (hasChanged(['shopify'])) return;
  // Lists then match the product's page.
  updateCachedProduct(product.id, () => getTileFields(product));
  updateColorAvailability(product);
  for (const id of [product.id, product.slug].filter(Boolean)) {
    writeUnlessChanged(getProductKey(id), product, hasChanged);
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
