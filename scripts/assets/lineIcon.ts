import { readFileSync } from 'node:fs';
import type { SvgImage } from './files';

/** The size of the package's icons. */
const ICON_SIZE = 24;

type IconStyle = { size?: number; color?: string; stroke?: number };
type SolidIconStyle = IconStyle & { hasCutOuts?: boolean };

const readElements = (name: string): string[] =>
  readFileSync(`node_modules/lucide-static/icons/${name}.svg`, 'utf8').match(
    /<(?:path|circle|rect|line|polyline|polygon|ellipse)\b[^>]*>/g,
  ) ?? [];

const strokes = (color: string, width: number, content: string, attributes = 'fill="none"') =>
  `<g ${attributes} stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${content}</g>`;

const scaled = (size: number, content: string): SvgImage => ({
  width: size,
  height: size,
  content: `<g transform="scale(${size / ICON_SIZE})">${content}</g>`,
});

/** Draws an icon from Lucide. `stroke` is the width of its lines in layout points, at any size. */
export const lineIcon = (
  name: string,
  { size = ICON_SIZE, color = '#141414', stroke = 1.5 }: IconStyle = {},
) => scaled(size, strokes(color, (stroke * ICON_SIZE) / size, readElements(name).join('')));

/**
 * Draws the same icon with a filled body. The lines on the body are cut out, or with `hasCutOuts` the areas that they
 * enclose. `body` is the index of the body's outline.
 */
export function solidIcon(
  name: string,
  body: number,
  { size = ICON_SIZE, color = '#141414', stroke = 1.5, hasCutOuts = false }: SolidIconStyle = {},
): SvgImage {
  const elements = readElements(name);
  const width = (stroke * ICON_SIZE) / size;
  const [outline = ''] = elements.splice(body, 1);
  const details = strokes('#000', width, elements.join(''), hasCutOuts ? 'fill="#000"' : undefined);
  return scaled(
    size,
    `<mask id="m" maskUnits="userSpaceOnUse" x="0" y="0" width="${ICON_SIZE}" height="${ICON_SIZE}">${strokes('#fff', width, outline, 'fill="#fff"')}${details}</mask><path d="M0 0H${ICON_SIZE}V${ICON_SIZE}H0Z" fill="${color}" mask="url(#m)"/>`,
  );
}
