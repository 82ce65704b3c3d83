import { colors } from './colors';
import type { SvgImage } from './files';

/* The wordmark, made of discs, rings and bars. Its "o" is the full disc that is also the retailer's symbol. */

const OUTER = 128;
const INNER = 74;
const STEM = OUTER - INNER;
const GAP = 16;
const ASCENDER = 160;

const ring = (x: number) =>
  `M${x - OUTER} 0a${OUTER} ${OUTER} 0 1 1 ${2 * OUTER} 0a${OUTER} ${OUTER} 0 1 1 ${-2 * OUTER} 0ZM${x - INNER} 0a${INNER} ${INNER} 0 1 0 ${2 * INNER} 0a${INNER} ${INNER} 0 1 0 ${-2 * INNER} 0Z`;
const stem = (x: number, top = -OUTER) => `M${x} ${top}H${x + STEM}V${OUTER}H${x}Z`;

/** A ring with a straight cut at its opening. */
function letterC(x: number, opening: number): string {
  const outer = Math.sqrt(OUTER ** 2 - opening ** 2);
  const inner = Math.sqrt(INNER ** 2 - opening ** 2);
  const edge = x + opening;
  return `M${edge} ${-outer}A${OUTER} ${OUTER} 0 1 0 ${edge} ${outer}V${inner}A${INNER} ${INNER} 0 1 1 ${edge} ${-inner}Z`;
}

const letterR = (x: number) =>
  `${stem(x)}M${x + OUTER} ${-OUTER}V${-INNER}A${INNER} ${INNER} 0 0 0 ${x + STEM} 0H${x}A${OUTER} ${OUTER} 0 0 1 ${x + OUTER} ${-OUTER}Z`;

const C_OPENING = 62;
const disc = OUTER + C_OPENING + GAP + OUTER;
const r = disc + OUTER + GAP;
const l = r + OUTER + GAP;
const a = l + STEM + GAP + OUTER;

const letters = `${letterC(OUTER, C_OPENING)}${letterR(r)}${stem(l, -OUTER - ASCENDER)}${ring(a)}${stem(a + INNER)}`;

const wordmarkSize = { width: a + OUTER, height: 2 * OUTER + ASCENDER };

/** The wordmark with its upper left corner at 0, 0. */
const wordmark = (color: string, discColor = color) =>
  `<g transform="translate(0 ${OUTER + ASCENDER})"><path d="${letters}" fill="${color}"/><circle cx="${disc}" r="${OUTER}" fill="${discColor}"/></g>`;

/** The first letter, 256 high, with its center at 0, 0. */
export const initial = (color: string) => `<path d="${letterC(0, C_OPENING)}" fill="${color}"/>`;

/** Fits the wordmark into a box, centered. */
export function fitWordmark(
  { x = 0, y = 0, width, height }: { x?: number; y?: number; width: number; height: number },
  color: string,
  discColor?: string,
): string {
  const scale = Math.min(width / wordmarkSize.width, height / wordmarkSize.height);
  const left = x + (width - wordmarkSize.width * scale) / 2;
  const top = y + (height - wordmarkSize.height * scale) / 2;
  return `<g transform="translate(${left} ${top}) scale(${scale})">${wordmark(color, discColor)}</g>`;
}

/** The logo as a separate image, in the largest size in which it is shown. */
export const logo = (color: string): SvgImage => ({
  width: 93,
  height: 39,
  content: fitWordmark({ width: 93, height: 39 }, color),
});

/** The wordmark in its box. */
export const boxLogo: SvgImage = {
  width: 96,
  height: 41,
  content: `<path d="M0 0H96V41H0Z" fill="${colors.ink}"/>${fitWordmark({ x: 10, y: 6.5, width: 76, height: 26.5 }, colors.white, colors.ember)}`,
};
