import type { Pen } from '../draw/pen';
import { path } from '../draw/shadedShape';
import { drawAppearance, type Placement, type ProductAppearance } from '../productAppearance';

/** Draws a moment's place on a canvas of 1000 by 1000. */
export type DrawPlace = (pen: Pen) => string | Promise<string>;

export const gradientBand = (pen: Pen, top: string, bottom: string, from = 0, to = 1000) =>
  path(`M0 ${from}H1000V${to}H0Z`, `fill="${pen.linear([0, 0, 0, 1], [0, top], [1, bottom])}"`);

export const block = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;

export const disc = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;

export const line = (d: string, color: string, width: number, more = '') =>
  path(d, `fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" ${more}`);

/** A light that fades into its surroundings. */
export const glow = (pen: Pen, x: number, y: number, r: number, color = '#ffd48a', strength = 0.85) =>
  disc(
    x,
    y,
    r,
    pen.radial([0.5, 0.5, 0.5], [0, color, strength], [0.4, color, strength * 0.4], [1, color, 0]),
  );

/** Calls a drawing function several times with an increasing index. */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** Draws one of the shop's products at a place. */
export const drawShopProduct = (
  pen: Pen,
  shape: ProductAppearance['shape'],
  [main, second, accent]: readonly [string, string, string],
  placement: Placement,
) => drawAppearance(pen, { shape, paint: { main, second, accent }, print: 'plain' }, placement);
