import { readText } from '@framework/guards/readers';
import { decodeId, extractNumericId, readResourceId } from '@framework/storefront-api/ids';

type Item = Readonly<Record<string, unknown>>;

const hasSome = (item: Item, names: readonly string[]) => names.some((name) => name in item);

/** A product URL of the shop's website, which may start with a language or a collection. Images have other URLs. */
const PRODUCT_URL =
  /^(?:https?:\/\/[^/]+)?(?:\/[a-z]{2}(?:-[a-z]{2})?)?(?:\/collections\/[^/]+)?\/products\/([^/?#.]+)(?=[/?#]|$)/i;

function readHandle(url: unknown): string | undefined {
  const handle = PRODUCT_URL.exec(readText(url) ?? '')?.[1];
  try {
    return handle && decodeURIComponent(handle);
  } catch {
    return handle;
  }
}

const readLink = ({ href, link, onlineStoreUrl, url }: Item): string | undefined =>
  [href, link, onlineStoreUrl, url].map(readHandle).find(Boolean);

const isIdOf = (kind: string, id: unknown): boolean =>
  Boolean(readResourceId(readText(id))?.includes(`/${kind}/`));

/** Returns whether an id is the shop's id of a variant, which also identifies the product. */
export const isVariantId = (id: unknown): boolean => isIdOf('ProductVariant', id);

/** Returns the id or handle in the field `product` of a record, such as a color. A title there is ignored. */
function readProduct({ product }: Item): string | undefined {
  const name = readText(product)?.trim() ?? '';
  return isIdOf('Product', name) || /^[a-z\d_-]+$/.test(name) ? name : readHandle(name);
}

const toNumber = (id: unknown) => extractNumericId(decodeId(readText(id) ?? ''));

const hasId = ({ id, product_id }: Item, expected: unknown): boolean =>
  [id, product_id].map(toNumber).includes(toNumber(expected));

const hasHandle = ({ handle, slug }: Item, expected: unknown): boolean =>
  expected === handle || expected === slug;

/** Returns whether a value contains another at any depth. */
const containsDeep = (data: unknown, target: unknown): boolean =>
  typeof data === 'object' &&
  data !== null &&
  Object.values(data).some((value) => value === target || containsDeep(value, target));

/** Returns whether a record is a color from the data of the surrounding product. */
export const isColorOf = (parentProduct: Item | undefined, item: Item): boolean =>
  readProduct(item) !== undefined && containsDeep(parentProduct, item);

const DETAIL_FIELDS = ['body', 'optionValues', 'value'];
const IMAGES = ['image', 'images'];

/**
 * Returns whether a record without a product id or handle is a product, and not a size, color or review of the
 * surrounding one.
 */
function isProduct(item: Item, parentProduct: Item): boolean {
  if (hasSome(item, [...DETAIL_FIELDS, 'product_id'])) return false;
  if ('variants' in item) return true;
  if (containsDeep(parentProduct, item)) return false;
  // Sizes have prices, too, and colors have images.
  if ('label' in item || !('id' in item)) return 'price' in item && hasSome(item, IMAGES);
  return hasSome(item, [...IMAGES, 'options', 'price']);
}

/**
 * Returns the id or handle of the product to which a listed record belongs. It is empty for a product that the shop
 * can't find, and undefined for a size with the shop's own id, and for any record that belongs to the surrounding
 * product.
 */
export function findProductId(item: Item, parentProduct?: Item): string | undefined {
  const id = readText(item.id) || undefined;
  if (isIdOf('Product', id)) return id;
  if (isVariantId(id)) return undefined;
  const isOfParent = parentProduct && hasId(parentProduct, item.product_id);
  const name =
    readText(item.handle) ||
    readText(item.slug) ||
    (isOfParent ? undefined : readText(item.product_id)) ||
    readLink(item);
  const isDetail = parentProduct && hasSome(item, DETAIL_FIELDS) && hasHandle(parentProduct, name);
  if (name && !isDetail) return name;
  const product = name ? undefined : readProduct(item);
  // The surrounding product's own color is bought through that product, whose size is selected on the page.
  if (product)
    return parentProduct && (hasHandle(parentProduct, product) || hasId(parentProduct, product))
      ? undefined
      : product;
  if (!parentProduct) return id;
  return isProduct(item, parentProduct) ? (id ?? '') : undefined;
}
