import type { Pen } from './pen';
import { darken, edgeColor, lighten, lightness } from './tone';

export const path = (d: string, attributes: string) => `<path d="${d}" ${attributes}/>`;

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
  path(
    d,
    `fill="none" stroke="${edgeColor(color, strength)}" stroke-width="${width}" stroke-linecap="round"`,
  );

export const stitch = (d: string, color: string, width = 1.6) =>
  path(
    d,
    `fill="none" stroke="${edgeColor(color, 0.34)}" stroke-width="${width}" stroke-dasharray="6 4" stroke-opacity="0.75"`,
  );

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

type ShapeOptions = {
  /** Dark folds in the shadow, and bright ones in the light. */
  folds?: readonly Fold[];
  highlights?: readonly Fold[];
  /** Drawn on the shape, under the shading. */
  print?: string;
  /** The width of the shading along the edges. */
  shadingWidth?: number;
};

/** Draws a shape of any material with its shading and folds, cut out along its outline. */
export function shadedShape(
  pen: Pen,
  d: string,
  color: string,
  { folds = [], highlights = [], print = '', shadingWidth = 60 }: ShapeOptions = {},
): string {
  const isDark = lightness(color) < 0.24;
  const shadow = darken(color, 0.8);
  const light = lighten(color, isDark ? 0.6 : 0.85);
  const shading = pen.linear(
    [0.1, 0, 0.9, 1],
    [0, light, isDark ? 0.16 : 0.26],
    [0.5, light, 0],
    [0.55, shadow, 0],
    [1, shadow, 0.16],
  );
  return [
    path(d, `fill="${color}"`),
    group(
      `clip-path="${pen.clip(d)}"`,
      print,
      path(d, `fill="${shading}"`),
      softLine(d, shadingWidth, shadow, isDark ? 0.42 : 0.2, 4),
      folds.length ? drawFolds(folds, shadow, isDark ? 0.7 : 0.36) : '',
      highlights.length ? drawFolds(highlights, light, isDark ? 0.1 : 0.2) : '',
    ),
    seam(d, color, 1.8, 0.36),
  ].join('');
}
