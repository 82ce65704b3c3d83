/*
 * Turns a file key into the markup of one of the retailer's marks, a membership icon or a house
 * pattern. Keys that start with "corla" and end in a tone call a function with a background and a
 * foreground; the others are looked up whole among strings that are built once, when the module
 * loads. An unknown key gives undefined, which lets the caller try elsewhere.
 */
import { colors } from '../colors';
import { fitWordmark, initial } from '../wordmark';
import { area, backdrop, block, disc, line, placed, ring, rotated, times } from './shapes';

const { ember, ink, white } = colors;

type Draw = (background: string, foreground: string) => string;

/** The retailer's own logos, each on white and on black. */
const marks: Record<string, Draw> = {
  boxlogo: (background, foreground) =>
    backdrop(background) + fitWordmark({ x: 13, y: 27, width: 74, height: 44 }, foreground, ember),
  wordmark: (background, foreground) =>
    backdrop(background) + fitWordmark({ x: 15, y: 28, width: 70, height: 42 }, foreground),
  disc: (background, foreground) =>
    backdrop(background) + disc(50, 50, 27, ember) + ring(50, 50, 36, foreground, 2.5),
  initial: (background, foreground) =>
    backdrop(background) + placed(52, 50, 0.235, initial(foreground)) + disc(56, 50, 10.5, ember),
  // Here width is the radius of a circle, not its stroke. The radii shrink by 6.5 from 42 to 16,
  // and the ember disc of 9.5 is the next step in that row.
  outline: (background, foreground) => {
    const contour = (width: number) => ring(50, 50, width, foreground, 1.8);
    return backdrop(background) + [42, 35.5, 29, 22.5, 16].map(contour).join('') + disc(50, 50, 9.5, ember);
  },
  pattern: (background, foreground) =>
    backdrop(background) +
    times(25, (index) => {
      // A grid of five by five with centers from 10 to 90; index 12 is the middle one, at 50, 50,
      // and gets the ember disc.
      const x = 10 + (index % 5) * 20;
      const y = 10 + Math.floor(index / 5) * 20;
      if (index === 12) return disc(x, y, 8, ember);
      const shapes = [
        disc(x, y, 8, foreground),
        ring(x, y, 5.8, foreground, 4.4),
        area(`M${x - 8} ${y + 4}A8 8 0 0 1 ${x + 8} ${y + 4}Z`, foreground),
        block(x - 2.2, y - 8, 4.4, 16, foreground),
      ];
      // The remainder depends on row minus column, so a shape repeats along the diagonals that
      // fall to the right. Index 7, in row 1 and column 2, gives 23 % 4 = 3, the bar.
      return shapes[(index * 3 + Math.floor(index / 5) * 2) % 4] ?? '';
    }),
};

/** The symbol of a tier: a disc that is fuller for each higher tier. */
const tier = (background: string, foreground: string, share: number) => {
  // The disc spans 22 to 78, and share is the part of that height to fill from below: 0.25 starts
  // at 64, and 1 starts at 22.
  const top = 78 - 56 * share;
  return (
    backdrop(background) +
    `<clipPath id="tier"><circle cx="50" cy="50" r="28"/></clipPath><g clip-path="url(#tier)">${block(20, top, 60, 60, foreground)}</g>` +
    ring(50, 50, 34, foreground, 3)
  );
};

const memberships: Record<string, string> = {
  loyaltytieri: tier('#E9E2D3', '#5D4433', 0.25),
  loyaltytierii: tier('#3D5474', '#F0D9A8', 0.5),
  loyaltytieriii: tier('#C9512F', '#FBEBC8', 0.75),
  loyaltytieriv: tier('#0E0E0F', '#C9A25B', 1),
  loyaltyemployee:
    backdrop('#24483C') +
    line('M34 -4L50 34L66 -4', '#C5D3C6', 5) +
    block(27, 34, 46, 52, '#F4EFE4', 6) +
    block(43, 40, 14, 3.6, '#24483C', 1.8) +
    placed(50, 63, 0.1, initial('#24483C')) +
    disc(52, 63, 4.4, ember),
};

const housePatterns: Record<string, string> = {
  housesunrise:
    backdrop('#FBE7CF') +
    area('M14 60A36 36 0 0 1 86 60Z', ember) +
    block(10, 65, 80, 5, '#3A2740') +
    block(20, 74, 60, 4, '#3A2740') +
    block(32, 82, 36, 3.2, '#3A2740'),
  houseindigo:
    backdrop('#22315A') +
    times(6, (row) =>
      times(6, (column) => {
        // Crosses sit on multiples of 20 and dots halfway between them. Row 0 and column 0 have no
        // dot, since it would fall off the canvas at -10.
        const [x, y] = [column * 20, row * 20];
        return (
          line(`M${x - 6} ${y}H${x + 6}M${x} ${y - 6}V${y + 6}`, '#E8E3D3', 2) +
          (row && column ? disc(x - 10, y - 10, 2.2, '#8FA4D4') : '')
        );
      }),
    ),
  houseember:
    backdrop('#1C1517') +
    area(
      'M50 12C60 30 80 40 80 62A30 30 0 0 1 20 62C20 50 28 44 32 34C38 40 40 44 41 48C48 40 52 26 50 12Z',
      ember,
    ) +
    area(
      'M52 44C58 54 66 58 66 70A16 16 0 0 1 34 70C34 62 39 58 42 53C45 57 46 60 47 62C51 57 53 51 52 44Z',
      '#F8C15A',
    ),
  housewaves:
    backdrop('#E9F0EF') +
    times(
      6,
      (row) =>
        `<path d="M-10 ${12 + row * 16}${'q7.5 -9 15 0t15 0'.repeat(5)}" fill="none" stroke="${row === 2 ? ember : '#1F5C66'}" stroke-width="6"/>`,
    ),
  housestripes: rotated(
    -45,
    50,
    50,
    ...['#F3EEE4', '#1F2A37', '#D9A441', '#C9512F', '#F3EEE4', '#7E9A8A', '#1F2A37'].map((tone, index) =>
      block(-25, -25 + index * 22, 150, 23, tone),
    ),
  ),
  housearches:
    backdrop('#F2E4D8') +
    ['#3B2C35', '#C9512F', '#E9A15B', '#F7D9A6', '#7E9A8A']
      .map((tone, index) => {
        // Each arch is 8.4 narrower than the one before, which leaves bands of equal width; the
        // innermost has a radius of 8.4.
        const r = 42 - index * 8.4;
        return area(`M${50 - r} 92V${50}A${r} ${r} 0 0 1 ${50 + r} 50V92Z`, tone);
      })
      .join(''),
};

export function drawMark(fileKey: string): string | undefined {
  const [, name = '', tone] = /^corla(\w+?)(white|black)$/.exec(fileKey) ?? [];
  // Without a match the tone is undefined and no mark is found, so the whole key is tried in the
  // other two tables.
  const mark = tone === 'white' ? marks[name]?.(white, ink) : marks[name]?.(ink, white);
  return mark ?? memberships[fileKey] ?? housePatterns[fileKey];
}
