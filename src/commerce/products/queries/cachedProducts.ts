import { markSelectable } from '@/commerce/products/options';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { queryClient } from '@/core/query/queryClient';
import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';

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

/** Updates every cached record of a product. Doesn't change `dataUpdatedAt`, so stale lists stay stale. */
export function updateCachedProduct(
  id: string,
  getChanges: (product: CachedProduct) => Partial<CachedProduct>,
): void {
  const update = (part: unknown): unknown => {
    if (!listProducts(part).some((product) => product.id === id)) return part;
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
