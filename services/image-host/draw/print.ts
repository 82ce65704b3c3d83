import type { Paint } from '../shapes/paint';
import { group, path, repeat } from './shadedShape';
import { darken, lighten, lightness, mix } from './tone';

/** Returns the color of a print: the accent, unless it is too similar to the main color. */
const textColor = ({ main, accent }: Paint) =>
  Math.abs(lightness(main) - lightness(accent)) < 0.16
    ? lightness(main) > 0.5
      ? darken(main, 0.7)
      : lighten(main, 0.75)
    : accent;

const bands = (top: number, bottom: number, step: number, height: number, color: string, opacity = 1) =>
  path(
    repeat(Math.ceil((bottom - top) / step), (row) => `M0 ${top + row * step}H1000v${height}H0Z`),
    `fill="${color}" fill-opacity="${opacity}"`,
  );

const verticalBands = (step: number, width: number, color: string, opacity: number) =>
  path(
    repeat(Math.ceil(1000 / step), (column) => `M${column * step} 0V1000h${width}V0Z`),
    `fill="${color}" fill-opacity="${opacity}"`,
  );

const sprig = (x: number, y: number, angle: number) =>
  `<path transform="translate(${x} ${y}) rotate(${angle})" d="M0 0C12 -26 34 -30 44 -18C40 2 20 12 0 0ZM0 0C-12 -26 -34 -30 -44 -18C-40 2 -20 12 0 0ZM0 0C-6 22 4 40 16 44C24 26 16 8 0 0Z"/>`;

/** Printed and woven patterns. Each covers the whole image, and is clipped to the product's outline. */
export const prints = {
  plain: () => '',
  mark: (paint: Paint) =>
    group(`fill="${textColor(paint)}"`, path('M596 268h46v12h-46zM596 286h30v7h-30z', '')),
  sun: (paint: Paint) =>
    group(
      '',
      path('M400 470a100 100 0 0 1 200 0Z', `fill="${textColor(paint)}"`),
      path('M392 482h216v12H392zM410 506h180v10H410zM434 528h132v8H434z', `fill="${textColor(paint)}"`),
    ),
  arch: (paint: Paint) =>
    group(
      `fill="none" stroke="${textColor(paint)}" stroke-width="15"`,
      path(
        'M392 520V440a108 108 0 0 1 216 0v80M426 520V440a74 74 0 0 1 148 0v80M460 520V440a40 40 0 0 1 80 0v80',
        '',
      ),
    ),
  peaks: (paint: Paint) =>
    group(
      '',
      path('M380 500L462 372L512 446L544 404L620 500Z', `fill="${textColor(paint)}"`),
      path('M436 412L462 372L490 414L470 408L458 424Z', `fill="${mix(textColor(paint), paint.main, 0.75)}"`),
      path('M380 516h240v9H380z', `fill="${textColor(paint)}"`),
    ),
  stripe: (paint: Paint) => bands(250, 1000, 46, 17, textColor(paint)),
  block: (paint: Paint) => bands(420, 560, 1000, 132, textColor(paint)),
  check: (paint: Paint) =>
    group(
      '',
      bands(0, 1000, 92, 40, textColor(paint), 0.5),
      verticalBands(92, 40, textColor(paint), 0.5),
      bands(62, 1000, 92, 6, lighten(paint.main, 0.7), 0.7),
      verticalBands(92, 6, lighten(paint.main, 0.7), 0.7),
    ),
  sprigs: (paint: Paint) =>
    group(
      `fill="${textColor(paint)}" fill-opacity=".85"`,
      ...Array.from({ length: 70 }, (_, index) => {
        const row = Math.floor(index / 7);
        return sprig(60 + (index % 7) * 140 + (row % 2) * 70, 60 + row * 92, (index * 67) % 360);
      }),
    ),
} as const;

export type Print = keyof typeof prints;

/** Returns whether a print is a single motif on the chest. The others cover the whole cloth. */
export const isChestMotif = (print: Print) => ['mark', 'sun', 'arch', 'peaks'].includes(print);
