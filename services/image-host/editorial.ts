import { gradientPath, group, path } from './draw/shadedShape';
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

/** `content` is the height of the part that has the products. In a tall image, it ends above the text. */
type Stage = { wall: string; block: string; height: number; content: number };

function getStage(seed: number, height: number): Stage {
  const [wall, block] = palettes[seed % palettes.length] ?? palettes[0];
  return { wall, block, height, content: height > 1300 ? height * 0.62 : height };
}

/** The background of an image, and the places of its products. Their heights are fractions of the content's height. */
type Arrangement = (stage: Stage) => { background: string; places: readonly Placement[] };

const fill = (height: number) => `M0 0H1000V${height}H0Z`;

const disc = (x: number, y: number, r: number, tone: string) =>
  gradientPath(
    `M${x - r} ${y}a${r} ${r} 0 0 1 ${r * 2} 0a${r} ${r} 0 0 1 ${-r * 2} 0Z`,
    [0, 0, 1, 1],
    [0, lighten(tone, 0.2)],
    [1, tone],
  );

const floor = ({ wall, height }: Stage, y: number) =>
  gradientPath(`M0 ${y}H1000V${height}H0Z`, [0, 0, 0, 1], [0, darken(wall, 0.1)], [1, lighten(wall, 0.12)]);

const daylight = (height: number) =>
  path(
    `M-80 ${height * 0.62}L420 -60H640L20 ${height}ZM120 ${height + 40}L720 -60H930L420 ${height + 40}Z`,
    'fill="#fffaf0" fill-opacity=".2"',
  );

const plinth = (height: number, x: number, y: number, width: number, tone: string) =>
  group(
    '',
    `<ellipse cx="${x + 20}" cy="${height - 10}" rx="${width * 0.62}" ry="34" fill="#1d1820" fill-opacity=".12"/>`,
    gradientPath(
      `M${x - width / 2} ${y}V${height}H${x + width / 2}V${y}Z`,
      [0, 0, 1, 0],
      [0, lighten(tone, 0.34)],
      [0.45, lighten(tone, 0.1)],
      [1, darken(tone, 0.16)],
    ),
    `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width * 0.09}" fill="${lighten(tone, 0.42)}"/>`,
  );

/** One product in front of a low sun. */
const sunrise: Arrangement = (stage) => ({
  background:
    disc(640, stage.content * 0.42, 330, stage.block) +
    floor(stage, stage.content * 0.76) +
    daylight(stage.height),
  places: [{ x: 480, y: 0.55, width: 760, height: 0.66, rotation: -7 }],
});

/** Two products on a background in two halves. */
const halves: Arrangement = ({ block, height, wall }) => ({
  background:
    gradientPath(`M520 0H1000V${height}H480Z`, [0, 0, 0.4, 1], [0, mix(block, wall, 0.2)], [1, block]) +
    daylight(height),
  places: [
    { x: 330, y: 0.37, width: 540, height: 0.58, rotation: -6 },
    { x: 690, y: 0.71, width: 500, height: 0.46, rotation: 7 },
  ],
});

/** Several products side by side, as in a drawer. */
const drawer: Arrangement = ({ block, content, height, wall }) => ({
  background:
    // On a full screen, the app's header would cover the frame's upper edge.
    (height > content
      ? ''
      : path(`M60 60H940V${height - 60}H60Z`, `fill="${mix(block, wall, 0.72)}" fill-opacity=".55"`)) +
    daylight(height),
  places: [
    { x: 300, y: 0.29, width: 450, height: 0.44, rotation: -4 },
    { x: 735, y: 0.32, width: 390, height: 0.42, rotation: 5 },
    { x: 290, y: 0.75, width: 420, height: 0.34, rotation: 6 },
    { x: 725, y: 0.76, width: 400, height: 0.36, rotation: -5 },
  ],
});

/** Products on plinths under an arch. */
const plinths: Arrangement = (stage) => {
  const { block, content, height, wall } = stage;
  return {
    background: [
      gradientPath(
        `M250 ${height}V${content * 0.42}a300 300 0 0 1 600 0V${height}Z`,
        [0, 0, 0, 1],
        [0, mix(block, wall, 0.1)],
        [1, mix(block, wall, 0.5)],
      ),
      floor(stage, content * 0.84),
      daylight(height),
      plinth(height, 560, content * 0.72, 560, wall),
      plinth(height, 190, content * 0.8, 260, mix(block, wall, 0.4)),
    ].join(''),
    places: [
      { x: 560, y: 0.735, width: 540, height: 0.54, stands: true },
      { x: 190, y: 0.81, width: 230, height: 0.24, stands: true },
    ],
  };
};

const arrangements = [sunrise, halves, drawer, plinths] as const;

export const EDITORIAL_VARIANTS = palettes.length * arrangements.length;

/** Draws products at their places, starting over if there are fewer products. */
async function drawProducts(
  products: readonly ProductAppearance[],
  places: readonly Placement[],
  content: number,
): Promise<string> {
  const drawn = places.map(({ y, height, ...place }, index) => {
    const product = products[index % products.length];
    return product ? drawAppearance(product, { ...place, y: y * content, height: height * content }) : '';
  });
  return (await Promise.all(drawn)).join('');
}

/** Draws the image of a collection, a menu or a slide with some of its products. The image is 1000 units wide. */
export async function drawEditorial(
  products: readonly ProductAppearance[],
  seed: number,
  height: number,
): Promise<string> {
  const stage = getStage(seed, height);
  const arrange = arrangements[Math.floor(seed / palettes.length) % arrangements.length] ?? sunrise;
  const { background, places } = arrange(stage);
  return [
    gradientPath(fill(height), [0, 0, 0.35, 1], [0, lighten(stage.wall, 0.3)], [1, darken(stage.wall, 0.06)]),
    background,
    await drawProducts(products, places, stage.content),
  ].join('');
}

/** Draws one product on a background that is dark enough for white text above it. */
export async function drawTout(
  products: readonly ProductAppearance[],
  seed: number,
  height: number,
): Promise<string> {
  const { block } = getStage(seed, height);
  const place = { x: 500, y: 0.66, width: 800, height: 0.58, rotation: -6 };
  return [
    gradientPath(fill(height), [0, 0, 0, 1], [0, darken(block, 0.42)], [1, darken(block, 0.2)]),
    disc(500, height * 0.68, 390, darken(block, 0.12)),
    daylight(height),
    await drawProducts(products, [place], height),
  ].join('');
}

/** Draws the image of a collection for a full screen, darker at the top and bottom for white text. */
export async function drawFullScreen(
  products: readonly ProductAppearance[],
  seed: number,
  height: number,
): Promise<string> {
  const dark = darken(getStage(seed, height).block, 0.66);
  const image = await drawEditorial(products, seed, height);
  const stops = [
    [0, dark, 0.5],
    [0.16, dark, 0],
    [0.46, dark, 0],
    [0.74, dark, 0.8],
    [1, dark, 0.95],
  ] as const;
  return image + gradientPath(fill(height), [0, 0, 0, 1], ...stops);
}
