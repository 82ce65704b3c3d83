import type { Print } from '@services/image-host/draw/print';
import type { ShapeName } from '@services/image-host/shapes/shapes';
import { type BrandRow, brandRows } from '@/core/enums/brands.data';
import type { ColorName } from './data/colors.data';
import { kinds, printsOfKinds } from './data/kinds.data';
import { type Audience, houseShapes, type LineName, linesByBrand, productLines } from './data/lines.data';
import { modelNames } from './data/models.data';
import { palettes } from './data/palettes.data';
import { reductions, tagRules } from './data/tagRules.data';
import { getHandle, getHash, pickByHash } from './hash';

/** The key of the retailer's own brand. */
export const HOUSE = 'corla';

/** A product of the shop: one style of a brand in one color. */
export type Product = {
  /** The product's number in the catalog, from 1. Its ids and dates are derived from it. */
  number: number;
  handle: string;
  /** The name of the style, which is the same in all its colors. */
  style: string;
  color: ColorName;
  shape: ShapeName;
  print: Print;
  brand: BrandRow;
  audience: Audience;
  /** In US dollars. */
  price: number;
  wasPrice?: number;
  tags: readonly string[];
  isSoldOut: boolean;
  /** Whether the product is only announced, and not for sale yet. */
  isPlaceholder?: boolean;
  /** The products of an outfit. Set only on looks. */
  lookProducts?: readonly Product[];
};

type Style = { brand: BrandRow; audience: Audience; shape: ShapeName; model: string };

const houseStyles = (brand: BrandRow): Omit<Style, 'model'>[] =>
  houseShapes.flatMap(([audience, shapes]) => shapes.map((shape) => ({ brand, audience, shape })));

const lineNames = Object.keys(productLines).filter((name): name is LineName => name !== 'eyewear');

/** Brands of one line get its shapes in turn, so that the shop has all of them. */
const nextShape = new Map<LineName, number>();

function stylesOf(brand: BrandRow, index: number): Omit<Style, 'model'>[] {
  if (brand.key === HOUSE) return houseStyles(brand);
  const line = linesByBrand[brand.key] ?? lineNames[index % lineNames.length] ?? 'street';
  const { audience, shapes } = productLines[line];
  const count = 1 + (getHash(brand.key) % 3);
  const first = nextShape.get(line) ?? 0;
  nextShape.set(line, first + count);
  return Array.from({ length: count }, (_, step) => ({
    brand,
    audience,
    shape: shapes[(first + step) % shapes.length] ?? 'tee',
  }));
}

/** Gives each style a name that is unique within its shape. */
function assignNames(styles: readonly Omit<Style, 'model'>[]): Style[] {
  const usedNames = new Set<string>();
  return styles.map((style) => {
    let nameIndex = getHash(`${style.brand.key}/${style.shape}/${style.audience}`);
    while (usedNames.has(`${modelNames[nameIndex % modelNames.length]}/${style.shape}`)) nameIndex += 1;
    const model = modelNames[nameIndex % modelNames.length] ?? '';
    usedNames.add(`${model}/${style.shape}`);
    return { ...style, model };
  });
}

function styleName({ audience, model, shape }: Style): string {
  const { family, noun } = kinds[shape];
  if (audience === 'kids') return `${model} Kids ${noun}`;
  if (audience === 'baby') return `${model} Baby ${noun}`;
  return audience === 'wmns' && family === 'footwear' ? `WMNS ${model} ${noun}` : `${model} ${noun}`;
}

const audienceTags: Readonly<Record<Audience, readonly string[]>> = {
  mens: ['mens'],
  wmns: ['wmns'],
  unisex: ['mens', 'wmns'],
  kids: ['kids'],
  baby: ['baby'],
};

const isNth = (number: number, { every, from }: { every: number; from: number }) => number % every === from;

function toProduct(style: Style, color: ColorName, number: number): Product {
  const { shape, brand, audience } = style;
  const { family, minPrice, maxPrice } = kinds[shape];
  const name = styleName(style);
  const share = (getHash(`${brand.key}/${style.model}/price`) % 100) / 100;
  const audienceFactor = audience === 'kids' || audience === 'baby' ? 0.6 : 1;
  const step = maxPrice > 40 ? 5 : 2;
  const fullPrice = Math.max(
    4,
    Math.round(((minPrice + (maxPrice - minPrice) * share) * audienceFactor) / step) * step,
  );
  const reduction = shape === 'giftBag' ? undefined : reductions.find((row) => isNth(number, row));
  const tagRule = shape === 'giftBag' || reduction ? undefined : tagRules.find((row) => isNth(number, row));
  return {
    number,
    handle: getHandle(`${brand.key === HOUSE ? 'corla ' : ''}${name} ${color}`),
    style: name,
    color,
    shape,
    print: pickByHash(printsOfKinds[shape] ?? ['plain'], `${brand.key}/${style.model}/print`),
    brand,
    audience,
    price: reduction ? Math.round((fullPrice * (100 - reduction.percent)) / 100) : fullPrice,
    ...(reduction && { wasPrice: fullPrice }),
    tags: [
      ...(family === 'home' && audience === 'unisex' ? [] : audienceTags[audience]),
      family,
      ...(brand.key === HOUSE && number % 3 === 0 ? ['corla-exclusive'] : []),
      ...(reduction?.tags ?? []),
      ...(tagRule?.tags ?? []),
    ],
    isSoldOut: tagRule?.soldOut ?? false,
    ...(tagRule?.placeholder && { isPlaceholder: true }),
  };
}

function getColors({ brand, model, shape }: Style): ColorName[] {
  const palette = [...new Set(palettes[kinds[shape].fabric])];
  const count = 2 + (getHash(`${brand.key}/${model}/colors`) % 3);
  const first = getHash(`${brand.key}/${model}`);
  return Array.from(
    { length: Math.min(count, palette.length) },
    (_, step) => palette[(first + step) % palette.length] ?? 'Black',
  );
}

/** The products of the shop. They are the same in every region, but with other prices, sizes and languages. */
export const catalog: readonly Product[] = assignNames(brandRows.flatMap(stylesOf))
  .flatMap((style) => getColors(style).map((color) => ({ style, color })))
  .map(({ style, color }, index) => toProduct(style, color, index + 1));
