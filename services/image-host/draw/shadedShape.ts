import { getHash } from '@services/seed/hash';
import { darken, edgeColor, lighten, lightness } from './tone';

export const path = (d: string, attributes: string) => `<path d="${d}" ${attributes}/>`;

export const line = (d: string, color: string, width: number, more = '') =>
  path(d, `fill="none" stroke="${color}" stroke-width="${width}" ${more}`);

/** Calls a drawing function several times with an increasing index. */
export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

type Stop = readonly [offset: number, color: string, opacity?: number];

/** Draws a shape with a gradient along a line, whose coordinates are fractions of the shape's own box. */
export function gradientPath(
  d: string,
  [x1, y1, x2, y2]: readonly [number, number, number, number],
  ...stops: readonly Stop[]
): string {
  const content = stops.map(
    ([offset, color, opacity = 1]) =>
      `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`,
  );
  const gradient = `x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${content.join('')}</linearGradient>`;
  const id = `gradient${getHash(gradient)}`;
  return `<linearGradient id="${id}" ${gradient}${path(d, `fill="url(#${id})"`)}`;
}

export const group = (attributes: string, ...content: string[]) => `<g ${attributes}>${content.join('')}</g>`;

/** Mirrors a drawing of the left half for the right half. */
export const mirrored = (...content: string[]) => group('transform="matrix(-1 0 0 1 1000 0)"', ...content);

/** Draws a line with soft edges. Several strokes on top of one another are ten times as fast as a blur. */
export function softLine(d: string, width: number, color: string, opacity: number, steps = 5): string {
  const strokes = Array.from({ length: steps }, (_, step) =>
    path(d, `stroke-width="${((width * (step + 1)) / steps).toFixed(1)}"`),
  );
  const attributes = `fill="none" stroke="${color}" stroke-opacity="${(opacity / steps).toFixed(3)}"`;
  return group(`${attributes} stroke-linecap="round" stroke-linejoin="round"`, ...strokes);
}

export const seam = (d: string, color: string, width = 2, strength = 0.28) =>
  line(d, edgeColor(color, strength), width, 'stroke-linecap="round"');

export const stitch = (d: string, color: string, width = 1.6) =>
  line(d, edgeColor(color, 0.34), width, 'stroke-dasharray="6 4" stroke-opacity="0.75"');

/** A fold between two points that bends toward a third. It is thick in the middle and thin at its ends. */
export type Fold = readonly [
  x1: number,
  y1: number,
  bendX: number,
  bendY: number,
  x2: number,
  y2: number,
  width: number,
];

function foldPaths(folds: readonly Fold[], share: number): string {
  return folds
    .map(([x1, y1, bendX, bendY, x2, y2, width]) => {
      const length = Math.hypot(x2 - x1, y2 - y1) || 1;
      const offsetX = ((y1 - y2) / length) * width * share * 2;
      const offsetY = ((x2 - x1) / length) * width * share * 2;
      const back = `${(bendX + offsetX).toFixed(0)} ${(bendY + offsetY).toFixed(0)}`;
      return `M${x1} ${y1}Q${bendX} ${bendY} ${x2} ${y2}Q${back} ${x1} ${y1}Z`;
    })
    .join('');
}

const drawFolds = (folds: readonly Fold[], color: string, opacity: number) =>
  group(
    `fill="${color}" fill-opacity="${opacity / 3}"`,
    path(foldPaths(folds, 1), ''),
    path(foldPaths(folds, 0.62), ''),
    path(foldPaths(folds, 0.3), ''),
  );

type Details = {
  /** Dark folds in the shadow, and bright ones in the light. */
  folds?: readonly Fold[];
  highlights?: readonly Fold[];
  /** Drawn on the shape, under the shading. */
  print?: string;
};

/** Draws a shape of any material, cut out along its outline, with folds and with shading of some width at its edges. */
export function shadedShape(
  d: string,
  color: string,
  shadingWidth: number,
  { folds = [], highlights = [], print = '' }: Details = {},
): string {
  const isDark = lightness(color) < 0.24;
  const shadow = darken(color, 0.8);
  const light = lighten(color, isDark ? 0.6 : 0.85);
  const id = `clip${getHash(d)}`;
  return [
    path(d, `fill="${color}"`),
    `<clipPath id="${id}">${path(d, '')}</clipPath>`,
    group(
      `clip-path="url(#${id})"`,
      print,
      gradientPath(
        d,
        [0.1, 0, 0.9, 1],
        [0, light, isDark ? 0.16 : 0.26],
        [0.5, light, 0],
        [0.55, shadow, 0],
        [1, shadow, 0.16],
      ),
      softLine(d, shadingWidth, shadow, isDark ? 0.42 : 0.2, 4),
      folds.length ? drawFolds(folds, shadow, isDark ? 0.7 : 0.36) : '',
      highlights.length ? drawFolds(highlights, light, isDark ? 0.1 : 0.2) : '',
    ),
    seam(d, color, 1.8, 0.36),
  ].join('');
}
