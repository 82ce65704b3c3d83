import { colors } from './colors';
import { type SvgImage, saveForDensities } from './files';

const { ember, ink, smoke, stone, white } = colors;

/**
 * Draws something at each point of a grid, in which every other row is moved by half a step. The grid extends beyond
 * all edges.
 */
function grid(
  width: number,
  height: number,
  step: number,
  draw: (x: number, y: number, index: number) => string,
) {
  const columns = Math.ceil(width / step) + 2;
  const rows = Math.ceil(height / step) + 1;
  return Array.from({ length: columns * rows }, (_, index) => {
    const row = Math.floor(index / columns);
    return draw(((index % columns) - (row % 2) / 2) * step, row * step, index);
  }).join('');
}

/** The shapes of the wordmark, repeated in different colors and directions. */
const pattern: SvgImage = {
  width: 390,
  height: 390,
  content: `<path d="M0 0H390V390H0Z" fill="${ink}"/>${grid(390, 390, 52, (x, y, index) => {
    const tone = [white, stone, white, smoke, ember, white, stone][(index * 5) % 7];
    const shapes = [
      `<circle r="17" fill="${tone}"/>`,
      `<circle r="12.5" fill="none" stroke="${tone}" stroke-width="9"/>`,
      `<path d="M-17 8.5A17 17 0 0 1 17 8.5Z" fill="${tone}"/>`,
      `<path d="M-4.5 -17H4.5V17H-4.5Z" fill="${tone}"/>`,
      `<path d="M-17 17V8A25 25 0 0 1 8 -17H17V-8A25 25 0 0 0 -8 17Z" fill="${tone}"/>`,
    ];
    return `<g transform="translate(${x} ${y}) rotate(${(index % 4) * 90})">${shapes[(index * 3) % shapes.length]}</g>`;
  })}`,
};

export const drawBackgroundPattern = () => saveForDensities('assets/images/patternBG.png', pattern);
