import { text } from '@framework/guards/readers';
import { decodeId, extractNumericId, readResourceId } from '@framework/storefront-api/ids';

type Item = Readonly<Record<string, unknown>>;

const hasSome = (item: Item, names: readonly string[]) => names.some((name) => name in item);

/** An address of the shop's web site, which may begin with a language or a collection. Pictures lie elsewhere. */
const ADDRESS =
  /^(?:https?:\/\/[^/]+)?(?:\/[a-z]{2}(?:-[a-z]{2})?)?(?:\/collections\/[^/]+)?\/products\/([^/?#.]+)(?=[/?#]|$)/i;

function readAddress(item: Item): string | undefined {
  for (const name of ['href', 'link', 'onlineStoreUrl', 'url']) {
    const handle = ADDRESS.exec(text(item[name]) ?? '')?.[1];
    if (!handle) continue;
    try {
      return decodeURIComponent(handle);
    } catch {
      return handle;
    }
  }
}

/** Whether an id is one of the shop's own for a size. It names the product, too. */
export const isVariantId = (id: unknown): boolean =>
  Boolean(readResourceId(text(id))?.includes('/ProductVariant/'));

const toNumber = (id: unknown) => extractNumericId(decodeId(text(id) ?? ''));

/** Whether a record is somewhere in another. */
const holds = (whole: unknown, part: unknown): boolean =>
  typeof whole === 'object' &&
  whole !== null &&
  Object.values(whole).some((value) => value === part || holds(value, part));

const OF_PARTS = ['body', 'optionValues', 'value'];
const PICTURES = ['image', 'images'];

/** Whether a record that names no product is one all the same, and not a size, a colour or a review of the one around it. */
function isProduct(item: Item, around: Item): boolean {
  if (hasSome(item, [...OF_PARTS, 'product_id'])) return false;
  if ('variants' in item) return true;
  if (holds(around, item)) return false;
  // Sizes have prices, too, and colours have pictures.
  if ('label' in item || !('id' in item)) return 'price' in item && hasSome(item, PICTURES);
  return hasSome(item, [...PICTURES, 'options', 'price']);
}

/**
 * Finds out which product a listed record stands for. The id is empty for a product that the shop can't know, and missing
 * for a size with the shop's own id, and for any record that belongs to the product around it.
 */
export function findProductId(item: Item, around?: Item): string | undefined {
  const id = text(item.id) || undefined;
  if (readResourceId(id)?.includes('/Product/')) return id;
  if (isVariantId(id)) return undefined;
  const isOfAround =
    around && [around.id, around.product_id].map(toNumber).includes(toNumber(item.product_id));
  const name =
    text(item.handle) ||
    text(item.slug) ||
    (isOfAround ? undefined : text(item.product_id)) ||
    readAddress(item);
  const isPart = hasSome(item, OF_PARTS) && (name === around?.handle || name === around?.slug);
  if (name && !isPart) return name;
  if (!around) return id;
  return isProduct(item, around) ? (id ?? '') : undefined;
}
