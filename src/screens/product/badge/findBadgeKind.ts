import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** "placeholder-display" is any badge with the editors' own text. */
export type ProductBadgeKind =
  | 'pre-order'
  | 'placeholder'
  | 'coming-soon'
  | 'sold-out'
  | 'placeholder-display'
  | 'in-store-only'
  | 'online-only'
  | 'web-exclusive'
  | 'made-to-order'
  | 'corla-exclusive'
  | 'baby'
  | 'kids';

export type BadgedProduct = Pick<
  CorlaProduct,
  'available' | 'placeholderDisplayTag' | 'productType' | 'tags'
>;

/** Returns a product's badge. The first match wins. */
export function findBadgeKind({
  available,
  placeholderDisplayTag,
  productType,
  tags = [],
}: BadgedProduct): ProductBadgeKind | undefined {
  const lowercaseTags = tags.map((tag) => tag.toLowerCase());
  const isAdults = tags.includes(PRODUCT_TAGS.mens) || tags.includes(PRODUCT_TAGS.wmns);
  const kinds: [ProductBadgeKind, boolean][] = [
    ['pre-order', tags.includes(PRODUCT_TAGS.preOrder)],
    ['placeholder', productType === SHOPIFY_PRODUCT_TYPE.PLACEHOLDER],
    ['coming-soon', tags.includes(PRODUCT_TAGS.comingSoon)],
    ['sold-out', !available],
    ['placeholder-display', Boolean(placeholderDisplayTag)],
    ['in-store-only', tags.includes(PRODUCT_TAGS.inStoreOnly)],
    ['online-only', tags.includes(PRODUCT_TAGS.onlineOnly)],
    ['web-exclusive', tags.includes(PRODUCT_TAGS.webExclusive)],
    ['made-to-order', tags.includes(PRODUCT_TAGS.madeToOrder)],
    ['corla-exclusive', tags.includes(PRODUCT_TAGS.corlaExclusive)],
    ['baby', !isAdults && lowercaseTags.includes(PRODUCT_TAGS.baby)],
    ['kids', !isAdults && lowercaseTags.includes(PRODUCT_TAGS.kids)],
  ];
  return kinds.find(([, matches]) => matches)?.[0];
}
