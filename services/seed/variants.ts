import type { RegionCode } from '@framework/env/config';
import type { Product } from './catalog';
import { kinds } from './data/kinds.data';
import type { Audience } from './data/lines.data';
import { lengths, type ShoeSizing, shoeSizes, sizeOptionNames, sizeRuns } from './data/sizes.data';
import { getHash } from './hash';
import type { LocalizedText } from './localizedText';

export type Variant = {
  /** The size's number within its product, from 1. */
  number: number;
  /** The values of the variant's options: "M" or "32 / 30". */
  size: string;
  options: readonly { name: LocalizedText; value: string }[];
  /** In US dollars. */
  price: number;
  wasPrice?: number;
  stock: number;
  sku: string;
};

const SIZING: Readonly<Record<RegionCode, ShoeSizing>> = { CA: 'us', EU: 'eu', GB: 'uk', JP: 'cm', US: 'us' };

function getSizes({ shape, audience, lookProducts }: Product, region: RegionCode): readonly string[] {
  const { sizes } = kinds[shape];
  if (lookProducts) return sizeRuns.one;
  if (sizes === 'shoe') {
    const runs: Readonly<Record<Audience, readonly string[]>> = {
      mens: shoeSizes[SIZING[region]].shoe,
      unisex: shoeSizes[SIZING[region]].shoe,
      wmns: shoeSizes[SIZING[region]].womensShoe,
      kids: shoeSizes[SIZING[region]].kidsShoe,
      baby: shoeSizes[SIZING[region]].kidsShoe,
    };
    return runs[audience];
  }
  const isClothing = sizes === 'letter' || sizes === 'waist' || sizes === 'tailored';
  if (isClothing && audience === 'kids') return sizeRuns.kids;
  return sizeRuns[sizes];
}

/** Returns the tag for shoes whose sizes are not American, such as "eu-sizing". */
export function sizingTag({ shape }: Product, region: RegionCode): string[] {
  const sizing = SIZING[region];
  return kinds[shape].family === 'footwear' && sizing !== 'us' ? [`${sizing}-sizing`] : [];
}

/** About one size in nine is sold out. */
function stockOf(product: Product, size: string): number {
  if (product.isSoldOut) return 0;
  const chance = getHash(`${product.handle}/${size}/stock`);
  return chance % 9 === 0 ? 0 : 1 + (chance % 23);
}

function getOptions(product: Product, region: RegionCode, inseamCount?: number): Variant['options'][] {
  const run = product.lookProducts ? 'one' : kinds[product.shape].sizes;
  const sizes = getSizes(product, region).map((value) => ({
    name: sizeOptionNames[run] ?? sizeOptionNames.one,
    value,
  }));
  const length = product.lookProducts ? undefined : lengths[product.shape];
  if (!length) return sizes.map((size) => [size]);
  const values = inseamCount
    ? Array.from({ length: inseamCount }, (_, index) => String(index + 1))
    : length.values;
  return sizes.flatMap((size) => values.map((value) => [size, { name: length.name, value }]));
}

export function getVariants(product: Product, region: RegionCode, inseamCount?: number): Variant[] {
  const isPricedBySize = kinds[product.shape].sizes === 'candle' || kinds[product.shape].sizes === 'cushion';
  const variants = getOptions(product, region, inseamCount).map((options, index) => {
    const size = options.map(({ value }) => value).join(' / ');
    const priceFactor = isPricedBySize && index > 0 ? 1.5 : 1;
    return {
      number: index + 1,
      size,
      options,
      price: Math.round(product.price * priceFactor),
      ...(product.wasPrice && { wasPrice: Math.round(product.wasPrice * priceFactor) }),
      stock: stockOf(product, size),
      sku: `${product.brand.key.slice(0, 4).toUpperCase()}-${String(product.number).padStart(5, '0')}-${index + 1}`,
    };
  });
  const [first] = variants;
  // A product is completely sold out only if it is marked so.
  if (first && !product.isSoldOut && variants.every(({ stock }) => stock === 0)) first.stock = 6;
  return variants;
}

export const isPreOrder = ({ tags }: Product) => tags.includes('pre-order');

/** Returns whether a variant can be bought. Announced products cannot, and pre-orders need no stock. */
export const isForSale = (product: Product, { stock }: Variant) =>
  !product.isPlaceholder && (stock > 0 || isPreOrder(product));
