import { isSize } from '@/commerce/products/options';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { TOP_SIZE } from '@/core/enums/styleQuiz';
import { enumGuard } from '@/core/guards/flat';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { findMatches, getOpenChoices } from './choices';
import { getSizeType } from './getSizes';
import { APPAREL_EU_SIZES, SHOE_SIZE_CONVERSIONS } from './sizeTables';

const { baby, bottoms, dress, footwear, kids, mens, outerwear, tees, top, tops, wmns } = PRODUCT_TAGS;

const TOPS: readonly string[] = [dress, outerwear, tees, top, tops];

const isApparelSize = enumGuard(TOP_SIZE);

/** The names under which a size may be sold, the likeliest first. */
const getApparelNames = (size?: string): (string | undefined)[] => [
  size,
  isApparelSize(size) ? APPAREL_EU_SIZES[size] : undefined,
];

/** A US shoe size in the sizing system of the product. Undefined if the tables don't have it. */
function getShoeName(size: number | undefined, { tags = [], title }: SizedProduct): string | undefined {
  if (size === undefined) return undefined;
  const name = String(size);
  const sizes = SHOE_SIZE_CONVERSIONS[name];
  const lowered = tags.map((tag) => tag.toLowerCase());
  const isWomens =
    lowered.includes(wmns) && (title.toUpperCase().includes('WMNS') || !lowered.includes(mens));
  const names = {
    UK: sizes?.uk,
    EU: sizes?.european,
    cm: sizes?.japanese,
    US: isWomens ? sizes?.womens : name,
  };
  const system = getSizeType(tags);
  return system && names[system];
}

type SizedProduct = Pick<CorlaProduct, 'options' | 'tags' | 'title' | 'variants'>;

/** The variant for sale in the size from the shopper's style quiz, if there is nothing else to choose. */
export function findPreferredVariant(
  product: SizedProduct,
  { bottomSize, shoesSize, topSize }: StyleQuizAnswers,
): Variant | undefined {
  const { options, tags = [] } = product;
  const lowered = tags.map((tag) => tag.toLowerCase());
  const sizeOption = options.find(isSize);
  if (!sizeOption || !getOpenChoices(product).every(isSize)) return undefined;
  // The quiz asks for adult sizes only.
  if (lowered.includes(kids) || lowered.includes(baby)) return undefined;
  const getNames = () => {
    if (lowered.some((tag) => TOPS.includes(tag))) return getApparelNames(topSize);
    if (lowered.includes(bottoms)) return getApparelNames(bottomSize);
    return lowered.includes(footwear) ? [getShoeName(shoesSize, product)] : [];
  };
  for (const name of getNames()) {
    const [found] = name ? findMatches(product, { [sizeOption.id]: name }) : [];
    if (found) return found;
  }
  return undefined;
}
