import { kinds } from '@services/seed/data/kinds.data';
import { gradientPath, path } from './draw/shadedShape';
import { lighten, mix } from './draw/tone';
import { drawAppearance, type Placement, type ProductAppearance } from './productAppearance';

export type View = 'front' | 'pair' | 'back' | 'detail' | 'scene' | 'outfit';

const isShoe = ({ shape }: ProductAppearance) => kinds[shape].family === 'footwear';

const isAccessory = ({ shape }: ProductAppearance) => ['accessories', 'home'].includes(kinds[shape].family);

const hasBack = (product: ProductAppearance) =>
  !isAccessory(product) &&
  !['backpack', 'beanie', 'bodysuit', 'bucketHat', 'crossbody', 'skirt'].includes(product.shape);

/** Returns whether a product is scaled down, so that a hat does not look as large as a coat. */
const isSmall = (product: ProductAppearance) =>
  isAccessory(product)
    ? !['blanket', 'cushion', 'scarf'].includes(product.shape)
    : ['beanie', 'bodysuit', 'bucketHat', 'cap'].includes(product.shape);

/** Returns the views in which a product is shown. Lists show the first one. */
export function getViews(products: readonly ProductAppearance[]): View[] {
  const [product, ...others] = products;
  if (!product) return [];
  if (others.length) return ['outfit'];
  if (isShoe(product)) return ['front', 'pair', 'detail', 'scene'];
  return hasBack(product) ? ['front', 'back', 'detail', 'scene'] : ['front', 'detail', 'scene'];
}

/** Returns where a view shows the product, or both shoes of a pair. */
function getPlacements(product: ProductAppearance, view: Exclude<View, 'outfit'>, height: number) {
  const hasSole = isShoe(product);
  const size = isSmall(product) ? 620 : 790;
  const centered = {
    x: 500,
    y: height / 2,
    width: hasSole ? 830 : size,
    height: size * Math.min(1, height / 1000),
  };
  const enlarged = { width: 1750, height: 1900 };
  const placements: Record<typeof view, Placement[]> = {
    front: [centered],
    back: [{ ...centered, isBack: true }],
    pair: [
      { ...centered, x: 540, y: height * 0.35, width: 680, rotation: -7 },
      { ...centered, x: 450, y: height * 0.66, width: 740, rotation: 5, isFlipped: true },
    ],
    detail: [
      hasSole
        ? { ...enlarged, x: 640, y: height * 0.52, rotation: -8 }
        : { ...enlarged, x: 500, y: height * 0.86 },
    ],
    scene: [
      {
        x: 500,
        y: height * 0.54,
        width: hasSole ? 760 : size * 0.82,
        height: centered.height * 0.86,
        rotation: hasSole ? -10 : -3,
      },
    ],
  };
  return placements[view];
}

/** The places of an outfit's products, on a square canvas. The second product lies under the first. */
const outfit: readonly Placement[] = [
  { x: 610, y: 600, width: 400, height: 600, rotation: 4 },
  { x: 370, y: 350, width: 540, height: 560, rotation: -5 },
  { x: 300, y: 810, width: 400, height: 220, rotation: -4 },
  { x: 780, y: 190, width: 230, height: 230, rotation: 8 },
];

const wall = (color: string, height: number) =>
  gradientPath(`M0 0H1000V${height}H0Z`, [0, 0, 0.3, 1], [0, lighten(color, 0.35)], [1, color]);

/** A niche in a wall of the product's colors, in the daylight from a window. */
function drawNiche({ paint: { accent, second } }: ProductAppearance, height: number): string {
  const tone = mix(mix(accent, second, 0.56), '#efe9df', 0.36);
  return [
    wall(tone, height),
    path(
      `M210 ${height}V${height * 0.47}a290 290 0 0 1 580 0V${height}Z`,
      `fill="${lighten(tone, 0.42)}" fill-opacity=".75"`,
    ),
    path(
      'M-60 620L420 -40H620L40 960ZM130 1000L700 -40H900L400 1000Z',
      `fill="#fffaf0" fill-opacity=".2" transform="scale(1 ${height / 1000})"`,
    ),
  ].join('');
}

/** Draws one view of a product or an outfit, on a canvas that is 1000 wide. */
export async function drawProduct(
  products: readonly ProductAppearance[],
  view: View,
  height = 1000,
): Promise<string> {
  const [product, second, ...others] = products;
  if (!product) return '';
  if (view === 'outfit') {
    const scale = height / 1000;
    const drawn = [second, product, ...others].map((piece, index) => {
      const place = outfit[index];
      return piece && place
        ? drawAppearance(piece, { ...place, y: place.y * scale, height: place.height * scale })
        : '';
    });
    return wall('#efede8', height) + (await Promise.all(drawn)).join('');
  }
  const background = view === 'scene' ? drawNiche(product, height) : wall('#f1efeb', height);
  const drawn = getPlacements(product, view, height).map((placement) => drawAppearance(product, placement));
  return background + (await Promise.all(drawn)).join('');
}
