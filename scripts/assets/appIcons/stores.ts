/*
 * Draws a store's icon from a file key such as "storeharborvi". The key yields the store's name,
 * which selects the function that draws the front, and the name with its version, which selects
 * four colors. Those are spread into the function in the order wall, deep, light and accent, so
 * each row of paints must keep that order. A key without a matching paint gives undefined.
 */
import { area, backdrop, block, disc, line, times, waves } from './shapes';

type Storefront = (wall: string, deep: string, light: string, accent: string) => string;

/** The fronts of the stores. */
const storefronts: Record<string, Storefront> = {
  // The awning has eight strips of 9.5, from x 12 to 88, each ending in a half circle of radius
  // 4.75, in alternating colors.
  harbor: (wall, deep, light, accent) =>
    backdrop(light) +
    disc(78, 22, 11, accent) +
    block(14, 34, 72, 50, wall) +
    block(22, 58, 24, 26, light) +
    block(56, 56, 18, 28, deep) +
    times(8, (index) =>
      area(
        `M${12 + index * 9.5} 34H${21.5 + index * 9.5}V48A4.75 4.75 0 0 1 ${12 + index * 9.5} 48Z`,
        index % 2 ? light : accent,
      ),
    ) +
    block(10, 30, 80, 5, deep) +
    waves(86, deep),
  // Odd rows of bricks move left by 12, half a step. Bricks are 22.6 wide at a step of 24, so the
  // wall color shows as joints of 1.4.
  canal: (wall, deep, light, accent) =>
    backdrop(wall) +
    times(7, (row) => times(5, (column) => block(column * 24 - (row % 2) * 12, row * 15, 22.6, 13.4, deep))) +
    area('M26 101V52A24 24 0 0 1 74 52V101Z', light) +
    area('M32 101V52A18 18 0 0 1 68 52V101Z', accent) +
    line('M50 34V100M33 60H67', light, 2.4) +
    disc(55, 78, 2, light),
  // The middle lantern has an odd index, so its cord, body and caps all hang 12 lower.
  lantern: (wall, deep, light, accent) =>
    backdrop(deep) +
    area('M-2 22H102V28H-2Z', wall) +
    [22, 50, 78]
      .map(
        (x, index) =>
          line(`M${x} 28V${34 + (index % 2) * 12}`, wall, 2) +
          `<ellipse cx="${x}" cy="${48 + (index % 2) * 12}" rx="11.5" ry="14" fill="${index % 2 ? light : accent}"/>` +
          block(x - 6, 33 + (index % 2) * 12, 12, 3, wall, 1) +
          block(x - 6, 60 + (index % 2) * 12, 12, 3, wall, 1),
      )
      .join('') +
    block(-2, 88, 104, 14, wall),
  terrace: (wall, deep, light, accent) =>
    backdrop(light) +
    area('M6 46L50 14L94 46Z', accent) +
    line('M50 14V92M28 46L50 14L72 46', deep, 2) +
    block(24, 70, 52, 4, deep, 2) +
    line('M34 74L30 92M66 74L70 92', deep, 3) +
    block(30, 58, 8, 12, wall, 1.5) +
    block(62, 60, 7, 10, wall, 1.5) +
    block(-2, 92, 104, 10, wall),
};

/** By the icon's file key without "store". It ends in the version: "vi" is 1, "vii" is 2. */
const paints: Record<string, readonly [string, string, string, string]> = {
  harborvi: ['#2F5D7C', '#16324A', '#F1EBDD', '#E4502E'],
  harborvii: ['#E9B44C', '#5A2E2B', '#DDEBE6', '#2E7D74'],
  canalvi: ['#9A4A34', '#B85C41', '#F3E3CF', '#24483C'],
  canalvii: ['#3A3F4B', '#4B5160', '#E8E4DA', '#E9A13B'],
  lanternvi: ['#D9A55B', '#3A1420', '#F8E0AE', '#D8342B'],
  lanternvii: ['#8FA9BC', '#1B2A41', '#F3EEE4', '#F2849E'],
  terracevi: ['#7A9A6B', '#3B2C35', '#FBEBD6', '#E4502E'],
  terracevii: ['#C9A27E', '#1F2A37', '#DCE8F0', '#F2BE3F'],
};

export function drawStore(fileKey: string): string | undefined {
  // The outer group keeps the version and the inner one drops it: "harborvi" and "harbor". The
  // inner match stops at the first "v" that has something after it, so a store's name must not
  // contain that letter.
  const [, store = '', name = ''] = /^store((\w+?)v\w+)$/.exec(fileKey) ?? [];
  const paint = paints[store];
  return paint && storefronts[name]?.(...paint);
}
