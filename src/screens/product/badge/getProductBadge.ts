import type { TierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { Locale } from '@/core/locale/locale';
import { useLocale } from '@/core/locale/useLocale';
import { makeLegible } from '@/core/utilities/colors';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** "placeholder-display" is any badge with the editors' own text. */
type ProductBadgeKind =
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
function findBadgeKind({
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

export type ProductBadgeInfo = {
  badge?: ProductBadgeKind;
  badgeText?: string;
  badgeStyle?: { backgroundColor: string; textColor: string };
  canAddToCart: boolean;
  /** The label of the button, instead of "Add to Bag". */
  ctaText?: string;
};

const DEFAULT_TIER_COLOR = '#277163';

/** The text of badges isn't translated. */
const badges: Record<ProductBadgeKind, [backgroundColor: string, textColor: string, text: string]> = {
  'made-to-order': ['#fff', DEFAULT_TIER_COLOR, 'Made-to-order'],
  'sold-out': ['#8c8c8c', '#fff', 'Sold out'],
  'online-only': ['#fff', '#173D7E', 'Online only'],
  'in-store-only': ['#fff', '#B24F36', 'In-Store Only'],
  'corla-exclusive': ['#fff', '#333', 'Corla Exclusive'],
  'web-exclusive': ['#fff', '#B24F36', 'Web Exclusive'],
  baby: ['#fff', '#333', 'Baby'],
  kids: ['#fff', '#333', 'Kids'],
  'coming-soon': ['#333', '#fff', 'Coming soon'],
  'pre-order': ['#333', '#fff', 'Pre-order'],
  placeholder: ['#333', '#fff', ''],
  'placeholder-display': ['#333', '#fff', ''],
};

const buttonLabels: Partial<Record<ProductBadgeKind, string>> = {
  'coming-soon': keys.pdp.comingSoonText,
  'in-store-only': keys.pdp.inStoreOnlyText,
  'pre-order': keys.pdp.preOrderCtaText,
  'sold-out': keys.pdp.soldOutText,
};

const unavailableBadges: readonly ProductBadgeKind[] = [
  'coming-soon',
  'in-store-only',
  'placeholder',
  'sold-out',
];

type Params = {
  product: BadgedProduct;
  /** Undefined until it is first known. */
  locale?: Pick<Locale, 'saleTimeZone'>;
  tierInfo?: Pick<TierInfo, 'isBlackTier' | 'secondaryHexColor' | 'tierColor'>;
};

/** Returns the text and colors of a product's badge, and whether the product can be added to the bag. */
export function getProductBadge({ locale, product, tierInfo }: Params): ProductBadgeInfo {
  const badge = findBadgeKind(product);
  if (!badge) return { canAddToCart: true };

  const { saleTimeZone: zone = 'CET' } = locale ?? {};
  const placeholderText = product.placeholderDisplayTag || i18n.string(keys.pdp.placeholderCtaText, { zone });
  const isPlaceholder = badge === 'placeholder' || badge === 'placeholder-display';
  const [backgroundColor, color, text] = badges[badge];
  const tierColor = tierInfo?.isBlackTier ? tierInfo.secondaryHexColor : tierInfo?.tierColor;
  const tierTextColor = tierColor && makeLegible(tierColor, '#FFFFFF');
  // A sold-out pre-order keeps its badge.
  const buttonKind = badge === 'pre-order' && !product.available ? 'sold-out' : badge;
  const buttonLabel = buttonLabels[buttonKind];
  return {
    badge,
    badgeText: isPlaceholder ? placeholderText : text,
    badgeStyle: { backgroundColor, textColor: (badge === 'made-to-order' && tierTextColor) || color },
    canAddToCart: !unavailableBadges.includes(buttonKind),
    ctaText: badge === 'placeholder' ? placeholderText : buttonLabel && i18n.string(buttonLabel),
  };
}

/** Returns a product's badge, without the tier colors that `ProductBadge` adds. */
export const useProductBadge = (product: BadgedProduct) => getProductBadge({ locale: useLocale(), product });
