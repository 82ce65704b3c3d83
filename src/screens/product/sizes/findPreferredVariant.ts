import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { TOP_SIZE } from '@/core/enums/styleQuiz';
import { enumGuard } from '@/core/guards/flat';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { APPAREL_EU_SIZES, SHOE_SIZE_CONVERSIONS } from './sizeTables';

const { bottoms, cmSizing, dress, euSizing, footwear, mens, outerwear, tees, top, tops, ukSizing, wmns } =
  PRODUCT_TAGS;

const TOPS: readonly string[] = [dress, outerwear, tees, top, tops];

const isApparelSize = enumGuard(TOP_SIZE);

/** The names under which a size may be sold, the likeliest first. */
const getApparelNames = (size?: string): (string | undefined)[] => [
  size,
  isApparelSize(size) ? APPAREL_EU_SIZES[size] : undefined,
];

function getShoeNames(
  size: number | undefined,
  title: string,
  tags: readonly string[],
): (string | undefined)[] {
  if (size === undefined) return [];
  const name = String(size);
  const sizes = SHOE_SIZE_CONVERSIONS[name];
  const isWomens = tags.includes(wmns) && (title.toUpperCase().includes('WMNS') || !tags.includes(mens));
  return [
    name,
    isWomens ? sizes?.womens : undefined,
    tags.includes(euSizing) ? sizes?.european : undefined,
    tags.includes(ukSizing) ? sizes?.uk : undefined,
    tags.includes(cmSizing) ? sizes?.japanese : undefined,
  ];
}

type SizedProduct = Pick<CorlaProduct, 'tags' | 'title' | 'variants'>;

/** The variant of a product in the size that the shopper has told. */
export function findPreferredVariant(
  { tags = [], title, variants = [] }: SizedProduct,
  { bottomSize, shoesSize, topSize }: StyleQuizAnswers,
): Variant | undefined {
  const lowered = tags.map((tag) => tag.toLowerCase());
  const getNames = () => {
    if (lowered.some((tag) => TOPS.includes(tag))) return getApparelNames(topSize);
    if (lowered.includes(bottoms)) return getApparelNames(bottomSize);
    return lowered.includes(footwear) ? getShoeNames(shoesSize, title, lowered) : [];
  };
  for (const name of getNames()) {
    const found = name && variants.find((variant) => variant.title === name);
    if (found) return found;
  }
  return undefined;
}
