/*
 * Holds the finished drawings of the seasonal icons, keyed by the season and its year in small
 * Roman numerals. The helpers at the top return the markup of one motif each, and the entries
 * combine them with plain shapes into strings while the module loads. Every entry starts with a
 * backdrop and paints forward from there, so moving a part can hide it. Scattered spots, such as
 * the snow in winterxxvi, come from remainders of the index and not from random numbers, so each
 * run gives the same picture.
 */
import { area, backdrop, block, disc, line, palm, placed, rotated, times, waves } from './shapes';

/**
 * Draws one petal above the center and repeats it around x, y in equal turns. A size of 40 puts
 * the ellipse 24 above the center with radii of 13.6 and 20, so it reaches from 4 to 44 away. The
 * disc of radius 9.6 comes last and hides the inner ends.
 */
const petals = (x: number, y: number, size: number, count: number, fill: string, center: string) =>
  times(count, (index) =>
    rotated(
      (index * 360) / count,
      x,
      y,
      `<ellipse cx="${x}" cy="${y - size * 0.6}" rx="${size * 0.34}" ry="${size * 0.5}" fill="${fill}"/>`,
    ),
  ) + disc(x, y, size * 0.24, center);

/**
 * Drawn at fixed coordinates on the full canvas, so callers turn or move it as a whole. The blade
 * ends at 80 and the middle vein at 92, which makes the stem. A vein in the color of the backdrop,
 * as in autumnxxiv, looks cut out of the blade, and the stem disappears.
 */
const leaf = (fill: string, vein: string) =>
  area('M50 14C68 26 78 44 72 62C68 74 58 80 50 80S32 74 28 62C22 44 32 26 50 14Z', fill) +
  line('M50 26V92M50 44L64 34M50 44L36 34M50 60L67 49M50 60L33 49', vein, 2.4);

/**
 * The transforms work from the inside out: the leaf is shifted so that its 50, 50 lies at the
 * origin, then turned, shrunk to 0.62 and moved to x, y. Without the shift it would swing around
 * the corner of its canvas.
 */
const fallenLeaf = (fill: string, x: number, y: number, degrees: number) =>
  placed(
    x,
    y,
    0.62,
    rotated(degrees, 0, 0, `<g transform="translate(-50 -50)">${leaf(fill, '#6F3B2A')}</g>`),
  );

/**
 * One arm with two pairs of twigs, turned six times by 60 degrees. Each arm is 36 long, so the
 * flake reaches from 14 to 86.
 */
const flake = (fill: string) =>
  times(6, (index) =>
    rotated(index * 60, 50, 50, line('M50 50V14M50 24L42 16M50 24L58 16M50 36L40 27M50 36L60 27', fill, 4)),
  );

/**
 * The body spans 18 to 76, and the two caps, at 14 to 20 and 74 to 80, come last to cover the ends
 * of the body and its ribs.
 */
const lantern = (fill: string, trim: string) =>
  line('M50 2V16M50 78V94M44 80V90M56 80V90', trim, 2.4) +
  `<ellipse cx="50" cy="47" rx="33" ry="29" fill="${fill}"/>` +
  `<ellipse cx="50" cy="47" rx="20" ry="29" fill="none" stroke="${trim}" stroke-width="2"/>` +
  line('M50 18V76', trim, 2) +
  block(37, 14, 26, 6, trim, 2) +
  block(37, 74, 26, 6, trim, 2);

/**
 * The entries below are built as the module loads, so this and the helpers must be declared before
 * them.
 */
const RED = '#C6281F';
/**
 * In lunarxxv this is the color of the body, and the dots on it are in the red of the backdrop, so
 * they look like holes.
 */
const GOLD = '#F2BE5A';

/** Icons of a season and its year. */
export const seasons: Record<string, string> = {
  springxxiv: backdrop('#F7E1E4') + petals(50, 50, 40, 5, '#E58CA0', '#F7C244'),
  springxxv:
    backdrop('#DCEAD3') +
    line('M50 96V46M50 78C40 76 32 70 30 60M50 84C62 82 70 74 72 62', '#3F7A4C', 4) +
    area('M32 18L42 30L50 16L58 30L68 18V42A18 18 0 0 1 32 42Z', '#E4502E'),
  springxxvi:
    backdrop('#3A5A8C') +
    [
      [28, 30, 20, '#F7E1E4'],
      [70, 26, 15, '#F7C244'],
      [60, 66, 24, '#F2849E'],
      [22, 74, 14, '#FFFFFF'],
    ]
      .map(([x, y, size, fill]) => petals(Number(x), Number(y), Number(size), 6, String(fill), '#2A2433'))
      .join(''),
  summerxxiv: backdrop('#FFD98A') + disc(50, 46, 24, '#E4502E') + waves(58, '#2F8FA3') + waves(74, '#1B5F78'),
  summerxxv:
    backdrop('#5CC0C7') +
    disc(50, 50, 32, '#FFFFFF') +
    ['#E4502E', '#F7C244', '#3A6EA5']
      .map((tone, index) =>
        rotated(
          index * 120,
          50,
          50,
          area('M50 50C44 38 44 26 50 18A32 32 0 0 1 74 29C66 34 56 42 50 50Z', tone),
        ),
      )
      .join('') +
    disc(50, 50, 5, '#FFFFFF'),
  summerxxvi:
    backdrop('#F48A6A') + disc(66, 34, 17, '#FFE2A6') + waves(80, '#22495E') + palm(40, 88, 76, '#2A2440'),
  autumnxxiv: backdrop('#F3DDBE') + rotated(24, 50, 50, leaf('#D5602B', '#F3DDBE')),
  autumnxxv:
    backdrop('#6F3B2A') +
    fallenLeaf('#E9A13B', 30, 30, -38) +
    fallenLeaf('#D5602B', 66, 48, 24) +
    fallenLeaf('#A8B062', 32, 76, 72),
  autumnxxvi:
    backdrop('#E8C9A0') +
    area('M22 44C22 30 36 26 50 26S78 30 78 44Z', '#7A4A2C') +
    line('M50 26C50 20 54 16 58 14', '#7A4A2C', 4) +
    area('M26 48H74C74 68 62 84 50 88C38 84 26 68 26 48Z', '#C98A4B') +
    line('M30 35H70M27 41H73', '#5C361F', 1.6),
  winterxxiv: backdrop('#24476B') + flake('#F2F6F8'),
  winterxxv:
    backdrop('#DCE7EC') +
    area('M50 10L68 36H60L76 58H66L84 82H16L34 58H24L40 36H32Z', '#2E5E54') +
    block(45, 82, 10, 12, '#6B4630') +
    [
      [50, 30],
      [42, 50],
      [58, 54],
      [36, 72],
      [52, 70],
      [66, 74],
    ]
      .map(([x = 0, y = 0], index) => disc(x, y, 3, index % 2 ? '#F2BE5A' : '#E4502E'))
      .join(''),
  winterxxvi:
    backdrop('#B9D3E0') +
    times(12, (index) => disc((index * 37) % 100, (index * 23) % 70, 2, '#FFFFFF')) +
    area('M-2 84C20 74 80 74 102 84V101H-2Z', '#FFFFFF') +
    disc(50, 68, 21, '#FFFFFF') +
    disc(50, 38, 15, '#FFFFFF') +
    block(36, 48, 28, 6, '#E4502E', 3) +
    block(56, 50, 7, 16, '#E4502E', 2) +
    disc(45, 35, 2, '#222222') +
    disc(55, 35, 2, '#222222') +
    area('M50 39L62 42L50 43.4Z', '#F28B30'),
  lunarxxiv: backdrop('#7C1616') + lantern(RED, GOLD),
  lunarxxv:
    backdrop(RED) +
    `<path d="M24 80H66A14 14 0 0 0 66 52H38A14 14 0 0 1 38 24H62" fill="none" stroke="${GOLD}" stroke-width="13" stroke-linecap="round"/>` +
    times(6, (index) => disc(30 + index * 8, 80, 2, RED)) +
    times(5, (index) => disc(38 + index * 7, 52, 2, RED)) +
    area('M58 14C72 12 84 18 84 24S72 36 58 34Z', GOLD) +
    disc(70, 21, 2.2, '#3A0F0F') +
    line('M84 24H92M92 24L96 21M92 24L96 27', '#3A0F0F', 1.8),
  lunarxxvi:
    backdrop('#F3E2C2') +
    `<path d="M34 82C22 64 20 44 30 30A25 25 0 0 1 70 30C80 44 78 64 66 82" fill="none" stroke="${RED}" stroke-width="15"/>` +
    [
      [31, 70],
      [26.6, 52],
      [32, 35],
      [68, 35],
      [73.4, 52],
      [69, 70],
    ]
      .map(([x = 0, y = 0]) => disc(x, y, 2.4, GOLD))
      .join('') +
    disc(50, 52, 8, GOLD),
  halloweenxxiv:
    backdrop('#2A2140') +
    disc(72, 26, 13, '#F2C45A') +
    area('M24 92V46A26 26 0 0 1 76 46V92L67 83L58.6 92L50 83L41.4 92L33 83Z', '#F6F2EA') +
    `<ellipse cx="42" cy="46" rx="4" ry="6" fill="#2A2140"/><ellipse cx="58" cy="46" rx="4" ry="6" fill="#2A2140"/><ellipse cx="50" cy="60" rx="4" ry="5" fill="#2A2140"/>`,
  halloweenxxv:
    backdrop('#1D1A22') +
    line('M50 28C50 20 54 16 60 14', '#5F7D3E', 6) +
    ['#D9601F', '#EE7A2C', '#F79243']
      .map((tone, index) => `<ellipse cx="50" cy="58" rx="${36 - index * 11}" ry="30" fill="${tone}"/>`)
      .join('') +
    area(
      'M30 52L38 42L46 52ZM54 52L62 42L70 52ZM28 64H72C68 78 60 82 50 82S32 78 28 64ZM42 64H48V69H42ZM56 82V75H62V80Z',
      '#1D1A22',
    ),
  halloweenxxvi:
    backdrop('#E4702E') +
    disc(50, 44, 30, '#F9D58C') +
    area(
      'M50 46C54 38 58 38 60 34L63 41C74 34 86 36 94 46C86 46 82 50 80 56C74 52 68 54 65 60C60 56 54 58 50 66C46 58 40 56 35 60C32 54 26 52 20 56C18 50 14 46 6 46C14 36 26 34 37 41L40 34C42 38 46 38 50 46Z',
      '#221B2B',
    ),
  holidayxxiv:
    backdrop('#1F4D3D') +
    block(20, 44, 60, 42, '#E4502E', 2) +
    block(16, 34, 68, 13, '#F06A45', 2) +
    block(44, 34, 12, 52, '#F6E7C8') +
    line('M50 33C38 12 22 18 28 28C31 33 42 34 50 33C58 34 69 33 72 28C78 18 62 12 50 33Z', '#F6E7C8', 5),
  holidayxxv:
    backdrop('#F3ECDF') +
    line('M50 -2V22', '#8A7A66', 2) +
    block(44, 21, 12, 8, '#C9A25B', 2) +
    disc(50, 57, 29, '#B3261E') +
    `<clipPath id="ball"><circle cx="50" cy="57" r="29"/></clipPath><g clip-path="url(#ball)">${block(10, 50, 80, 14, '#F6E7C8')}${times(8, (index) => area(`M${16 + index * 10} 64L${21 + index * 10} 50L${26 + index * 10} 64Z`, '#1F4D3D'))}</g>`,
};
