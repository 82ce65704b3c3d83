import type { Pen } from './draw/pen';
import { path } from './draw/shadedShape';
import { lighten, mix } from './draw/tone';
import { drawAppearance, type Placement, type ProductAppearance } from './productAppearance';
import type { ShapeName } from './shapes/shapes';

const shoes: ReadonlySet<ShapeName> = new Set([
  'runner',
  'court',
  'highTop',
  'boot',
  'clog',
  'loafer',
  'slide',
]);
const shapesWithoutBack: ReadonlySet<ShapeName> = new Set([
  'skirt',
  'bodysuit',
  'beanie',
  'bucketHat',
  'backpack',
  'crossbody',
  'giftBag',
  'socks',
  'scarf',
  'belt',
  'sunglasses',
  'wallet',
  'mug',
  'candle',
  'cushion',
  'vase',
  'bottle',
  'book',
  'blanket',
]);

/** Small products are scaled down, so that a hat does not look as large as a coat. */
const smallShapes: ReadonlySet<ShapeName> = new Set([
  'cap',
  'beanie',
  'bucketHat',
  'socks',
  'belt',
  'sunglasses',
  'wallet',
  'mug',
  'candle',
  'vase',
  'bottle',
  'book',
  'giftBag',
  'bodysuit',
]);

export type View = 'front' | 'pair' | 'back' | 'detail' | 'scene' | 'outfit';

/** Returns the views in which a product is shown. Lists show the first one. */
export function getViews(products: readonly ProductAppearance[]): View[] {
  const [product, ...others] = products;
  if (!product) return [];
  if (others.length) return ['outfit'];
  if (shoes.has(product.shape)) return ['front', 'pair', 'detail', 'scene'];
  return shapesWithoutBack.has(product.shape)
    ? ['front', 'detail', 'scene']
    : ['front', 'back', 'detail', 'scene'];
}

const wall = (pen: Pen, color: string, height: number) =>
  path(
    `M0 0H1000V${height}H0Z`,
    `fill="${pen.linear([0, 0, 0.3, 1], [0, lighten(color, 0.35)], [1, color])}"`,
  );

/** Daylight from a window on the wall. */
const daylight = (height: number) =>
  path(
    'M-60 620L420 -40H620L40 960ZM130 1000L700 -40H900L400 1000Z',
    `fill="#fffaf0" fill-opacity=".2" transform="scale(1 ${height / 1000})"`,
  );

async function outfit(pen: Pen, products: readonly ProductAppearance[], height: number): Promise<string> {
  const [first, second, third, fourth] = products;
  const scale = height / 1000;
  const placeScaled = (product: ProductAppearance | undefined, placement: Placement) =>
    product &&
    drawAppearance(pen, product, { ...placement, y: placement.y * scale, height: placement.height * scale });
  const layers = await Promise.all([
    placeScaled(second, { x: 610, y: 600, width: 400, height: 600, rotation: 4 }),
    placeScaled(first, { x: 370, y: 350, width: 540, height: 560, rotation: -5 }),
    placeScaled(third, { x: 300, y: 810, width: 400, height: 220, rotation: -4 }),
    placeScaled(fourth, { x: 780, y: 190, width: 230, height: 230, rotation: 8 }),
  ]);
  return wall(pen, '#efede8', height) + layers.filter(Boolean).join('');
}

/** Draws one view of a product, on a canvas that is 1000 wide. */
export async function drawProduct(
  pen: Pen,
  products: readonly ProductAppearance[],
  view: View,
  height = 1000,
): Promise<string> {
  const [product] = products;
  const background = wall(pen, '#f1efeb', height);
  if (!product) return background;
  const { paint } = product;
  const isShoe = shoes.has(product.shape);
  const maxSize = smallShapes.has(product.shape) ? 620 : 790;
  const maxHeight = maxSize * Math.min(1, height / 1000);
  const centered = { x: 500, y: height / 2, width: isShoe ? 830 : maxSize, height: maxHeight };
  switch (view) {
    case 'outfit':
      return outfit(pen, products, height);
    case 'back':
      return background + (await drawAppearance(pen, product, { ...centered, isBack: true }));
    case 'pair':
      return [
        background,
        await drawAppearance(pen, product, {
          ...centered,
          x: 540,
          y: height * 0.35,
          width: 680,
          rotation: -7,
        }),
        await drawAppearance(pen, product, {
          ...centered,
          x: 450,
          y: height * 0.66,
          width: 740,
          rotation: 5,
          isFlipped: true,
        }),
      ].join('');
    case 'detail':
      return (
        background +
        (await drawAppearance(pen, product, {
          x: isShoe ? 640 : 500,
          y: height * (isShoe ? 0.52 : 0.86),
          width: 1750,
          height: 1900,
          rotation: isShoe ? -8 : 0,
        }))
      );
    case 'scene': {
      const tone = mix(mix(paint.accent, paint.second, 0.56), '#efe9df', 0.36);
      return [
        wall(pen, tone, height),
        path(
          `M210 ${height}V${height * 0.47}a290 290 0 0 1 580 0V${height}Z`,
          `fill="${lighten(tone, 0.42)}" fill-opacity=".75"`,
        ),
        daylight(height),
        await drawAppearance(pen, product, {
          ...centered,
          y: height * 0.54,
          width: isShoe ? 760 : maxSize * 0.82,
          height: maxHeight * 0.86,
          rotation: isShoe ? -10 : -3,
        }),
      ].join('');
    }
    case 'front':
      return background + (await drawAppearance(pen, product, centered));
  }
}
