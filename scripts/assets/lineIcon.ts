import { readFileSync } from 'node:fs';
import type { Drawing } from './files';

/** The size of the field in which the icons are drawn. */
const FIELD = 24;

type IconStyle = { size?: number; color?: string; stroke?: number };
type SolidIconStyle = IconStyle & { hasCutOuts?: boolean };

const readElements = (name: string): string[] =>
  readFileSync(`node_modules/lucide-static/icons/${name}.svg`, 'utf8').match(
    /<(?:path|circle|rect|line|polyline|polygon|ellipse)\b[^>]*>/g,
  ) ?? [];

const strokes = (color: string, width: number, content: string, attributes = 'fill="none"') =>
  `<g ${attributes} stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${content}</g>`;

const scaled = (size: number, content: string): Drawing => ({
  width: size,
  height: size,
  content: `<g transform="scale(${size / FIELD})">${content}</g>`,
});

/** Draws an icon from Lucide. `stroke` is the width of its lines in layout points, at any size. */
export const lineIcon = (name: string, { size = FIELD, color = '#141414', stroke = 1.5 }: IconStyle = {}) =>
  scaled(size, strokes(color, (stroke * FIELD) / size, readElements(name).join('')));

/**
 * Draws the same icon with a filled body. The lines on the body are cut out, or with `isOpen` the areas that they
 * enclose. `body` is the index of the body's outline.
 */
export function solidIcon(
  name: string,
  body: number,
  { size = FIELD, color = '#141414', stroke = 1.5, hasCutOuts = false }: SolidIconStyle = {},
): Drawing {
  const elements = readElements(name);
  const width = (stroke * FIELD) / size;
  const [outline = ''] = elements.splice(body, 1);
  const details = strokes('#000', width, elements.join(''), hasCutOuts ? 'fill="#000"' : undefined);
  return scaled(
    size,
    `<mask id="m" maskUnits="userSpaceOnUse" x="0" y="0" width="${FIELD}" height="${FIELD}">${strokes('#fff', width, outline, 'fill="#fff"')}${details}</mask><path d="M0 0H${FIELD}V${FIELD}H0Z" fill="${color}" mask="url(#m)"/>`,
  );
}
