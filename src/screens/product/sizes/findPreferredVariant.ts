import { isSizeOption } from '@/commerce/products/options';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { TOP_SIZE } from '@/core/enums/styleQuiz';
import { g } from '@/core/guards/g';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { findVariantsByOptions, getOptionsWithAlternatives } from './productOptions';
import { APPAREL_EU_SIZES, SHOE_SIZE_CONVERSIONS } from './sizeTables';
import { getSizeType } from './sizingSystem';

const { baby, bottoms, dress, footwear, kids, mens, outerwear, tees, top, tops, wmns } = PRODUCT_TAGS;

const TOPS: readonly string[] = [dress, outerwear, tees, top, tops];

const isApparelSize = g.enum(TOP_SIZE);

/** Returns the names that a size may be sold under, most likely first. */
const getApparelNames = (size?: string): (string | undefined)[] => [
  size,
  isApparelSize(size) ? APPAREL_EU_SIZES[size] : undefined,
];

/** Converts a US shoe size to the product's sizing system. Returns undefined if the tables don't have it. */
function getShoeName(size: number | undefined, { tags = [], title }: SizedProduct): string | undefined {
  if (size === undefined) return undefined;
  const name = String(size);
  const sizes = SHOE_SIZE_CONVERSIONS[name];
  const lowercaseTags = tags.map((tag) => tag.toLowerCase());
  const isWomens =
    lowercaseTags.includes(wmns) && (title.toUpperCase().includes('WMNS') || !lowercaseTags.includes(mens));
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

/** Returns the available variant in the shopper's size from the style quiz, if the size is the only option. */
export function findPreferredVariant(
  product: SizedProduct,
  { bottomSize, shoesSize, topSize }: StyleQuizAnswers,
): Variant | undefined {
  const { options, tags = [] } = product;
  const lowercaseTags = tags.map((tag) => tag.toLowerCase());
  const sizeOption = options.find(isSizeOption);
  if (!sizeOption || !getOptionsWithAlternatives(product).every(isSizeOption)) return undefined;
  // The quiz only covers adult sizes.
  if (lowercaseTags.includes(kids) || lowercaseTags.includes(baby)) return undefined;
  const getNames = () => {
    if (lowercaseTags.some((tag) => TOPS.includes(tag))) return getApparelNames(topSize);
    if (lowercaseTags.includes(bottoms)) return getApparelNames(bottomSize);
    return lowercaseTags.includes(footwear) ? [getShoeName(shoesSize, product)] : [];
  };
  for (const name of getNames()) {
    const [match] = name ? findVariantsByOptions(product, { [sizeOption.id]: name }) : [];
    if (match) return match;
  }
  return undefined;
}
