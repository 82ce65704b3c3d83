import type { ProductAppearance } from '@services/image-host/productAppearance';
import { brandRows } from '@/core/enums/brands.data';
import { catalog, HOUSE, type Product } from './catalog';
import { colors } from './data/colors.data';
import { drawingRows } from './data/drawings.data';
import { kinds } from './data/kinds.data';
import { lookRows } from './data/looks.data';
import { getHandle } from './hash';

const house = brandRows.find(({ key }) => key === HOUSE) ?? { key: HOUSE, name: 'Corla', handle: HOUSE };

const fitsAudience = (product: Product, audience: Product['audience']) =>
  product.audience === audience || (product.audience === 'unisex' && audience !== 'kids');

/** Outfits, whose products are sold one by one. */
const looks: Product[] = lookRows.flatMap(([name, audience, shapes, from], index) => {
  const rotated = [...catalog.slice(from), ...catalog.slice(0, from)];
  const lookProducts = shapes.flatMap((shape) => {
    const candidates = rotated.filter((product) => product.shape === shape);
    return candidates.find((product) => fitsAudience(product, audience)) ?? candidates[0] ?? [];
  });
  const [first] = lookProducts;
  if (!first) return [];
  return {
    ...first,
    number: catalog.length + 1 + index,
    handle: getHandle(`look ${name}`),
    style: name,
    brand: house,
    audience,
    tags: ['look', audience],
    isSoldOut: false,
    lookProducts,
  };
});

/** The products of the drawings store. The shop has them too, but hides them. */
export const drawingProducts: readonly Product[] = drawingRows.map(
  ({ product: [brandIndex, style, shape, color, price] }, index) => ({
    number: catalog.length + looks.length + 1 + index,
    handle: getHandle(`${style} ${color}`),
    style,
    color,
    shape,
    print: 'plain',
    brand: brandRows[brandIndex % brandRows.length] ?? house,
    audience: 'mens',
    price,
    tags: ['drawing', 'mens', kinds[shape].family],
    isSoldOut: false,
  }),
);

/** All products, looks included. */
export const allProducts: readonly Product[] = [...catalog, ...looks, ...drawingProducts];

const byHandle = new Map(allProducts.map((product) => [product.handle, product]));

export const findProduct = (handle: string) => byHandle.get(handle);

export function getType({ shape, lookProducts, isPlaceholder }: Product): string {
  if (lookProducts) return 'Look';
  return isPlaceholder ? 'Placeholder' : kinds[shape].type;
}

const styles = [...new Map([...catalog, ...drawingProducts].map(({ style, shape }) => [style, shape]))];

/** The index of each style among those of its shape. */
const styleIndices = new Map(
  styles.map(([style, shape], index) => [
    style,
    styles.slice(0, index).filter(([, other]) => other === shape).length,
  ]),
);

/** Returns a product's appearance in images. For a look, returns that of each of its products. */
export function getAppearances({ lookProducts, shape, color, print, style }: Product): ProductAppearance[] {
  if (lookProducts) return lookProducts.flatMap(getAppearances);
  const [main, second, accent] = colors[color];
  return [{ shape, paint: { main, second, accent, styleIndex: styleIndices.get(style) }, print }];
}
