import { markSelectable } from '@/commerce/products/options';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { queryClient } from '@/core/query/queryClient';
import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';

type CachedProduct = ListProduct | PageProduct;

const isProduct = (part: object): part is CachedProduct =>
  'type' in part && (part.type === PRODUCT_TYPE.REDUCED || part.type === PRODUCT_TYPE.FULL);

/** The products in each part of a cached response, which are collected once. */
const inParts = new WeakMap<object, readonly CachedProduct[]>();

function listProducts(part: unknown): readonly CachedProduct[] {
  if (typeof part !== 'object' || part === null) return [];
  if (isProduct(part)) return [part];
  const listed = inParts.get(part);
  if (listed) return listed;
  // A part may contain itself.
  inParts.set(part, []);
  const found = Object.values(part).flatMap(listProducts);
  if (found.length) inParts.set(part, found);
  return found;
}

/** Finds a product by its id or handle in the newest cached response that has it, such as the list with its tile. */
export function findCachedProduct(name: string): CachedProduct | undefined {
  const queries = queryClient.getQueryCache().getAll();
  for (const { state } of queries.sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)) {
    const found = listProducts(state.data).find(({ id, slug }) => id === name || slug === name);
    if (found) return found;
  }
}

/** Updates every cached record of a product. Lists keep their age and their order. */
export function updateCachedProduct(
  id: string,
  getFacts: (product: CachedProduct) => Partial<CachedProduct>,
): void {
  const update = (part: unknown): unknown => {
    if (!listProducts(part).some((product) => product.id === id)) return part;
    if (Array.isArray(part)) return part.map(update);
    const record = Object(part);
    if (isProduct(record)) return { ...record, ...getFacts(record) };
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
    const left = variants?.map((variant) =>
      variantId && variant.id !== variantId ? variant : { ...variant, available: false },
    );
    const available = left?.some((variant) => variant.available) ?? false;
    return { available, options: markSelectable(options, left), variants: left };
  });
