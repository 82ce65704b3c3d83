/* The flat shapes that app icons are drawn with, on a canvas of 100 by 100. */

export const area = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * The round caps add half the width beyond each end: a line of width 4 reaches 2 farther than its
 * path.
 */
export const line = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
export const disc = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
/**
 * The stroke lies half inside and half outside r: a radius of 36 with a width of 2.5 covers 34.75
 * to 37.25.
 */
export const ring = (x: number, y: number, r: number, stroke: string, width: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;
export const block = (x: number, y: number, width: number, height: number, fill: string, round = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`;
/**
 * Turns clockwise around x, y for positive degrees.
 */
export const rotated = (degrees: number, x: number, y: number, ...content: string[]) =>
  `<g transform="rotate(${degrees} ${x} ${y})">${content.join('')}</g>`;
/**
 * Scales first and then moves, so content should be drawn around the origin, which ends up at x,
 * y.
 */
export const placed = (x: number, y: number, scale: number, ...content: string[]) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content.join('')}</g>`;
export const backdrop = (fill: string) => block(0, 0, 100, 100, fill);
export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** Rows of lit windows. */
export const windows = (
  [x, y, columns, rows]: readonly [number, number, number, number],
  fill: string,
  [stepX, stepY, width, height]: readonly [number, number, number, number] = [4, 6, 1.8, 3],
) =>
  times(columns * rows, (index) =>
    (index * 7 + rows) % 5 === 0
      ? ''
      : block(x + (index % columns) * stepX, y + Math.floor(index / columns) * stepY, width, height, fill),
  );

/**
 * Six repeats of 20 run from -10 to 110, past both edges. The shape is filled down to 65 below y
 * by default, so it covers what was drawn there, and several rows must be drawn from the top one
 * down.
 */
export const waves = (y: number, fill: string, height = 5) =>
  area(`M-10 ${y}${'q5 -4 10 0t10 0'.repeat(6)}V${y + height + 60}H-10Z`, fill);

/** A palm with its foot at x, y. */
export function palm(x: number, y: number, size: number, fill: string): string {
  // One frond, growing right from the origin, which is placed on the trunk's top at 6, -54. A side
  // of -1 mirrors it, and the mirror also reverses the turn, so the angle is multiplied by side to
  // make the left fronds match the right ones.
  const frond = 'M0 0C8 -12 24 -12 31 4C21 -3 10 -3 0 0Z';
  return placed(
    x,
    y,
    size / 60,
    line('M0 0C-3 -20 -1 -38 6 -54', fill, 4.5),
    ...[
      [-8, 1],
      [28, 1],
      [-48, 1],
      [8, -1],
      [-28, -1],
      [48, -1],
    ].map(
      ([turn, side]) =>
        `<g transform="translate(6 -54) scale(${side} 1) rotate(${(turn ?? 0) * (side ?? 1)})">${area(frond, fill)}</g>`,
    ),
  );
}
