import { path } from './draw/cloth';
import type { Pen } from './draw/pen';
import { lighten, mix } from './draw/tone';
import type { ShapeName } from './shapes/shapes';
import { lay, type Place, type Thing } from './thing';

const shoes: ReadonlySet<ShapeName> = new Set([
  'runner',
  'court',
  'highTop',
  'boot',
  'clog',
  'loafer',
  'slide',
]);
const plainBacks: ReadonlySet<ShapeName> = new Set([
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

/** Small products are drawn smaller, so that a hat does not look as large as a coat. */
const smallThings: ReadonlySet<ShapeName> = new Set([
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
export function getViews(things: readonly Thing[]): View[] {
  const [thing, ...others] = things;
  if (!thing) return [];
  if (others.length) return ['outfit'];
  if (shoes.has(thing.shape)) return ['front', 'pair', 'detail', 'scene'];
  return plainBacks.has(thing.shape) ? ['front', 'detail', 'scene'] : ['front', 'back', 'detail', 'scene'];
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

async function outfit(pen: Pen, things: readonly Thing[], height: number): Promise<string> {
  const [first, second, third, fourth] = things;
  const scale = height / 1000;
  const put = (thing: Thing | undefined, place: Place) =>
    thing && lay(pen, thing, { ...place, y: place.y * scale, height: place.height * scale });
  const parts = await Promise.all([
    put(second, { x: 610, y: 600, width: 400, height: 600, turn: 4 }),
    put(first, { x: 370, y: 350, width: 540, height: 560, turn: -5 }),
    put(third, { x: 300, y: 810, width: 400, height: 220, turn: -4 }),
    put(fourth, { x: 780, y: 190, width: 230, height: 230, turn: 8 }),
  ]);
  return wall(pen, '#efede8', height) + parts.filter(Boolean).join('');
}

/** Draws one view of a product, in a field that is 1000 wide. */
export async function drawProduct(
  pen: Pen,
  things: readonly Thing[],
  view: View,
  height = 1000,
): Promise<string> {
  const [thing] = things;
  const plain = wall(pen, '#f1efeb', height);
  if (!thing) return plain;
  const { paint } = thing;
  const isShoe = shoes.has(thing.shape);
  const reach = smallThings.has(thing.shape) ? 620 : 790;
  const tallest = reach * Math.min(1, height / 1000);
  const middle = { x: 500, y: height / 2, width: isShoe ? 830 : reach, height: tallest };
  switch (view) {
    case 'outfit':
      return outfit(pen, things, height);
    case 'back':
      return plain + (await lay(pen, thing, { ...middle, isBack: true }));
    case 'pair':
      return [
        plain,
        await lay(pen, thing, { ...middle, x: 540, y: height * 0.35, width: 680, turn: -7 }),
        await lay(pen, thing, { ...middle, x: 450, y: height * 0.66, width: 740, turn: 5, isFlipped: true }),
      ].join('');
    case 'detail':
      return (
        plain +
        (await lay(pen, thing, {
          x: isShoe ? 640 : 500,
          y: height * (isShoe ? 0.52 : 0.86),
          width: 1750,
          height: 1900,
          turn: isShoe ? -8 : 0,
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
        await lay(pen, thing, {
          ...middle,
          y: height * 0.54,
          width: isShoe ? 760 : reach * 0.82,
          height: tallest * 0.86,
          turn: isShoe ? -10 : -3,
        }),
      ].join('');
    }
    case 'front':
      return plain + (await lay(pen, thing, middle));
  }
}
