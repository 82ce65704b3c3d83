import { text } from '@framework/guards/readers';
import { decodeId, extractNumericId, readResourceId } from '@framework/storefront-api/ids';

type Item = Readonly<Record<string, unknown>>;

const hasSome = (item: Item, names: readonly string[]) => names.some((name) => name in item);

/** An address of the shop's web site, which may begin with a language or a collection. Images lie elsewhere. */
const ADDRESS =
  /^(?:https?:\/\/[^/]+)?(?:\/[a-z]{2}(?:-[a-z]{2})?)?(?:\/collections\/[^/]+)?\/products\/([^/?#.]+)(?=[/?#]|$)/i;

function readHandle(address: unknown): string | undefined {
  const handle = ADDRESS.exec(text(address) ?? '')?.[1];
  try {
    return handle && decodeURIComponent(handle);
  } catch {
    return handle;
  }
}

const readLink = ({ href, link, onlineStoreUrl, url }: Item): string | undefined =>
  [href, link, onlineStoreUrl, url].map(readHandle).find(Boolean);

const isIdOf = (kind: string, id: unknown): boolean =>
  Boolean(readResourceId(text(id))?.includes(`/${kind}/`));

/** Whether an id is one of the shop's own for a size. It names the product, too. */
export const isVariantId = (id: unknown): boolean => isIdOf('ProductVariant', id);

/** The product that a record names in its own field, as colors do. A title there names nothing. */
function readProduct({ product }: Item): string | undefined {
  const name = text(product)?.trim() ?? '';
  return isIdOf('Product', name) || /^[a-z\d_-]+$/.test(name) ? name : readHandle(name);
}

const toNumber = (id: unknown) => extractNumericId(decodeId(text(id) ?? ''));

const hasId = ({ id, product_id }: Item, wanted: unknown): boolean =>
  [id, product_id].map(toNumber).includes(toNumber(wanted));

const hasHandle = ({ handle, slug }: Item, wanted: unknown): boolean => wanted === handle || wanted === slug;

/** Whether a record is somewhere in another. */
const holds = (whole: unknown, part: unknown): boolean =>
  typeof whole === 'object' &&
  whole !== null &&
  Object.values(whole).some((value) => value === part || holds(value, part));

/** Whether a record is a color out of the data of the product around it. */
export const isColorOf = (around: Item | undefined, item: Item): boolean =>
  readProduct(item) !== undefined && holds(around, item);

const OF_PARTS = ['body', 'optionValues', 'value'];
const IMAGES = ['image', 'images'];

/**
 * Whether a record that names no product is one all the same, and not a size, a color or a review of the one around it.
 */
function isProduct(item: Item, around: Item): boolean {
  if (hasSome(item, [...OF_PARTS, 'product_id'])) return false;
  if ('variants' in item) return true;
  if (holds(around, item)) return false;
  // Sizes have prices, too, and colors have images.
  if ('label' in item || !('id' in item)) return 'price' in item && hasSome(item, IMAGES);
  return hasSome(item, [...IMAGES, 'options', 'price']);
}

/**
 * Finds out which product a listed record stands for. The id is empty for a product that the shop can't know, and missing
 * for a size with the shop's own id, and for any record that belongs to the product around it.
 */
export function findProductId(item: Item, around?: Item): string | undefined {
  const id = text(item.id) || undefined;
  if (isIdOf('Product', id)) return id;
  if (isVariantId(id)) return undefined;
  const isOfAround = around && hasId(around, item.product_id);
  const name =
    text(item.handle) ||
    text(item.slug) ||
    (isOfAround ? undefined : text(item.product_id)) ||
    readLink(item);
  const isPart = around && hasSome(item, OF_PARTS) && hasHandle(around, name);
  if (name && !isPart) return name;
  const product = name ? undefined : readProduct(item);
  // The visible color is a part of the page, where its size is selected.
  if (product) return around && (hasHandle(around, product) || hasId(around, product)) ? undefined : product;
  if (!around) return id;
  return isProduct(item, around) ? (id ?? '') : undefined;
}
