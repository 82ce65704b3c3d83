import sharp from 'sharp';
import type { Print } from './draw/print';
import { group } from './draw/shadedShape';
import type { Paint } from './shapes/paint';
import { type ShapeName, shapes } from './shapes/shapes';

/** A product as it is drawn in an image. */
export type ProductAppearance = { shape: ShapeName; paint: Paint; print: Print };

/** The area of a product in an image. Its position is the center of the product, or its bottom if it stands. */
export type Placement = {
  x: number;
  y: number;
  width: number;
  height: number;
  rotation?: number;
  stands?: boolean;
  isBack?: boolean;
  isFlipped?: boolean;
};

type Outline = { left: number; top: number; right: number; bottom: number; shadow: string };

const GRID = 80;
const UNIT = 1000 / GRID;
const outlines = new Map<string, Promise<Outline>>();

/** Measures a shape's position on its canvas, and creates its shadow: its outline, small and blurred. */
async function traceOutline(shape: ShapeName, isBack: boolean): Promise<Outline> {
  const gray: Paint = { main: '#808080', second: '#808080', accent: '#808080' };
  const drawing = shapes[shape](gray, 'plain', isBack);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 1000" width="${GRID}" height="${GRID}">${drawing}</svg>`;
  const traced = sharp(Buffer.from(svg)).extractChannel('alpha');
  const alpha = await traced.clone().raw().toBuffer();
  const filled = [...alpha].flatMap((value, index) => (value > 100 ? [index] : []));
  const columns = filled.map((index) => index % GRID);
  const rows = filled.map((index) => Math.floor(index / GRID));
  const blurred = await traced.clone().blur(2).raw().toBuffer();
  const shadow = await sharp({ create: { width: GRID, height: GRID, channels: 3, background: '#2c2620' } })
    .joinChannel(blurred, { raw: { width: GRID, height: GRID, channels: 1 } })
    .png()
    .toBuffer();
  return {
    left: Math.min(...columns) * UNIT,
    top: Math.min(...rows) * UNIT,
    right: (Math.max(...columns) + 1) * UNIT,
    bottom: (Math.max(...rows) + 1) * UNIT,
    shadow: `data:image/png;base64,${shadow.toString('base64')}`,
  };
}

function getOutline(shape: ShapeName, isBack: boolean): Promise<Outline> {
  const key = `${shape}/${isBack}`;
  const outline = outlines.get(key) ?? traceOutline(shape, isBack);
  outlines.set(key, outline);
  return outline;
}

/** Draws a product over its shadow, as large as its placement allows. */
export async function drawAppearance(
  { shape, paint, print }: ProductAppearance,
  placement: Placement,
): Promise<string> {
  const { x, y, width, height, rotation = 0, stands = false, isBack = false, isFlipped = false } = placement;
  const { left, top, right, bottom, shadow } = await getOutline(shape, isBack);
  const scale = Math.min(width / (right - left), height / (bottom - top));
  const transforms = [
    `translate(${x} ${y})`,
    `rotate(${rotation})`,
    `scale(${(isFlipped ? -scale : scale).toFixed(3)} ${scale.toFixed(3)})`,
    `translate(${-(left + right) / 2} ${stands ? -bottom : -(top + bottom) / 2})`,
  ];
  return group(
    `transform="${transforms.join(' ')}"`,
    `<image href="${shadow}" x="4" y="18" width="1000" height="1000" opacity="0.42"/>`,
    shapes[shape](paint, print, isBack),
  );
}
