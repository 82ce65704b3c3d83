import type { Pen } from './draw/pen';
import { group, path } from './draw/shadedShape';
import { darken, lighten, mix } from './draw/tone';
import { drawAppearance, type Placement, type ProductAppearance } from './productAppearance';

/** The colors of an image's background: the wall, and the shapes in front of it. */
const palettes = [
  ['#d9b8a0', '#b9694d'],
  ['#b9c2ab', '#6f7f62'],
  ['#e6cf9d', '#cf9f3c'],
  ['#b7cbd6', '#5f86a0'],
  ['#e3c5bb', '#b0655c'],
  ['#cfc7ba', '#8a7a66'],
  ['#c9bcd3', '#77618f'],
  ['#a9bfb6', '#2f5d50'],
  ['#d3cfc6', '#2f3540'],
  ['#e9d9c2', '#a64b2e'],
] as const;

const daylight = (height: number) =>
  path(
    `M-80 ${height * 0.62}L420 -60H640L20 ${height}ZM120 ${height + 40}L720 -60H930L420 ${height + 40}Z`,
    'fill="#fffaf0" fill-opacity=".2"',
  );

function stage(pen: Pen, seed: number, height: number) {
  const [wall, block] = palettes[seed % palettes.length] ?? palettes[0];
  const backdrop = path(
    `M0 0H1000V${height}H0Z`,
    `fill="${pen.linear([0, 0, 0.35, 1], [0, lighten(wall, 0.3)], [1, darken(wall, 0.06)])}"`,
  );
  const floor = (y: number) =>
    path(
      `M0 ${y}H1000V${height}H0Z`,
      `fill="${pen.linear([0, 0, 0, 1], [0, darken(wall, 0.1)], [1, lighten(wall, 0.12)])}"`,
    );
  const disc = (x: number, y: number, r: number, tone: string = block) =>
    `<circle cx="${x}" cy="${y}" r="${r}" fill="${pen.linear([0, 0, 1, 1], [0, lighten(tone, 0.2)], [1, tone])}"/>`;
  const plinth = (x: number, y: number, width: number, tone: string) =>
    group(
      '',
      `<ellipse cx="${x + 20}" cy="${height - 10}" rx="${width * 0.62}" ry="34" fill="#1d1820" fill-opacity=".12"/>`,
      path(
        `M${x - width / 2} ${y}V${height}H${x + width / 2}V${y}Z`,
        `fill="${pen.linear([0, 0, 1, 0], [0, lighten(tone, 0.34)], [0.45, lighten(tone, 0.1)], [1, darken(tone, 0.16)])}"`,
      ),
      `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width * 0.09}" fill="${lighten(tone, 0.42)}"/>`,
    );
  return { wall, block, backdrop, floor, disc, plinth };
}

type Arrangement = (
  pen: Pen,
  products: readonly ProductAppearance[],
  seed: number,
  height: number,
) => Promise<string>;

/** In a tall image, the products stay above the text at its bottom. */
const getContentHeight = (height: number) => (height > 1300 ? height * 0.62 : height);

/** Draws the product with this number, starting over if there are fewer products. */
async function drawProduct(
  pen: Pen,
  products: readonly ProductAppearance[],
  index: number,
  placement: Placement,
): Promise<string> {
  const product = products[index % products.length];
  return product ? drawAppearance(pen, product, placement) : '';
}

/** One product in front of a low sun. */
const sunrise: Arrangement = async (pen, products, seed, height) => {
  const { backdrop, disc, floor } = stage(pen, seed, height);
  const contentHeight = getContentHeight(height);
  return [
    backdrop,
    disc(640, contentHeight * 0.42, 330),
    floor(contentHeight * 0.76),
    daylight(height),
    await drawProduct(pen, products, 0, {
      x: 480,
      y: contentHeight * 0.55,
      width: 760,
      height: contentHeight * 0.66,
      rotation: -7,
    }),
  ].join('');
};

/** Two products on a background in two halves. */
const halves: Arrangement = async (pen, products, seed, height) => {
  const { backdrop, block, wall } = stage(pen, seed, height);
  const contentHeight = getContentHeight(height);
  return [
    backdrop,
    path(
      `M520 0H1000V${height}H480Z`,
      `fill="${pen.linear([0, 0, 0.4, 1], [0, mix(block, wall, 0.2)], [1, block])}"`,
    ),
    daylight(height),
    await drawProduct(pen, products, 0, {
      x: 330,
      y: contentHeight * 0.37,
      width: 540,
      height: contentHeight * 0.58,
      rotation: -6,
    }),
    await drawProduct(pen, products, 1, {
      x: 690,
      y: contentHeight * 0.71,
      width: 500,
      height: contentHeight * 0.46,
      rotation: 7,
    }),
  ].join('');
};

/** Several products side by side, as in a drawer. */
const drawer: Arrangement = async (pen, products, seed, height) => {
  const { backdrop, block, wall } = stage(pen, seed, height);
  const contentHeight = getContentHeight(height);
  const placements = [
    { x: 300, y: contentHeight * 0.29, width: 450, height: contentHeight * 0.44, rotation: -4 },
    { x: 735, y: contentHeight * 0.32, width: 390, height: contentHeight * 0.42, rotation: 5 },
    { x: 290, y: contentHeight * 0.75, width: 420, height: contentHeight * 0.34, rotation: 6 },
    { x: 725, y: contentHeight * 0.76, width: 400, height: contentHeight * 0.36, rotation: -5 },
  ];
  const drawnProducts = await Promise.all(
    placements.map((placement, index) => drawProduct(pen, products, index, placement)),
  );
  return [
    backdrop,
    // On a full screen, the app's header would cover the frame's upper edge.
    height > contentHeight
      ? ''
      : path(`M60 60H940V${height - 60}H60Z`, `fill="${mix(block, wall, 0.72)}" fill-opacity=".55"`),
    daylight(height),
    ...drawnProducts,
  ].join('');
};

/** A product on a plinth under an arch. */
const plinths: Arrangement = async (pen, products, seed, height) => {
  const { backdrop, block, floor, plinth, wall } = stage(pen, seed, height);
  const contentHeight = getContentHeight(height);
  return [
    backdrop,
    path(
      `M250 ${height}V${contentHeight * 0.42}a300 300 0 0 1 600 0V${height}Z`,
      `fill="${pen.linear([0, 0, 0, 1], [0, mix(block, wall, 0.1)], [1, mix(block, wall, 0.5)])}"`,
    ),
    floor(contentHeight * 0.84),
    daylight(height),
    plinth(560, contentHeight * 0.72, 560, wall),
    plinth(190, contentHeight * 0.8, 260, mix(block, wall, 0.4)),
    products.length > 1
      ? await drawProduct(pen, products, 1, {
          x: 190,
          y: contentHeight * 0.81,
          width: 230,
          height: contentHeight * 0.24,
          stands: true,
        })
      : '',
    await drawProduct(pen, products, 0, {
      x: 560,
      y: contentHeight * 0.735,
      width: 540,
      height: contentHeight * 0.54,
      stands: true,
    }),
  ].join('');
};

/** One product on a background that is dark enough for white text above it. */
export const drawTout: Arrangement = async (pen, products, seed, height) => {
  const { block, disc } = stage(pen, seed, height);
  return [
    path(
      `M0 0H1000V${height}H0Z`,
      `fill="${pen.linear([0, 0, 0, 1], [0, darken(block, 0.42)], [1, darken(block, 0.2)])}"`,
    ),
    disc(500, height * 0.68, 390, darken(block, 0.12)),
    daylight(height),
    await drawProduct(pen, products, 0, {
      x: 500,
      y: height * 0.66,
      width: 800,
      height: height * 0.58,
      rotation: -6,
    }),
  ].join('');
};

const arrangements = [sunrise, halves, drawer, plinths] as const;

/** Draws the image of a collection, a menu or a slide with some of its products. The image is 1000 units wide. */
export const drawEditorial: Arrangement = (pen, products, seed, height) =>
  (arrangements[Math.floor(seed / palettes.length) % arrangements.length] ?? sunrise)(
    pen,
    products,
    seed,
    height,
  );

export const EDITORIAL_VARIANTS = palettes.length * arrangements.length;

/** Draws the same image for a full screen, with darker colors at the top and bottom for white text. */
export const drawFullScreen: Arrangement = async (pen, products, seed, height) => {
  const darkColor = darken(stage(pen, seed, height).block, 0.66);
  const overlay = pen.linear(
    [0, 0, 0, 1],
    [0, darkColor, 0.5],
    [0.16, darkColor, 0],
    [0.46, darkColor, 0],
    [0.74, darkColor, 0.8],
    [1, darkColor, 0.95],
  );
  return (
    (await drawEditorial(pen, products, seed, height)) + path(`M0 0H1000V${height}H0Z`, `fill="${overlay}"`)
  );
};
