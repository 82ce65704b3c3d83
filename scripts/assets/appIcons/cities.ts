/*
 * Draws a city's icon as SVG markup from a file key such as "citynyvi". The key is split into a
 * short name and a version; the name selects a view and four base colors, and the version's
 * palette turns those colors into the five tones the view paints with. The view's shapes are then
 * laid over a backdrop in the sky tone. A city needs an entry under the same name in both views
 * and hues, or its key yields undefined.
 */
import { mix } from '@services/image-host/draw/tone';
import { area, backdrop, block, disc, line, palm, ring, rotated, times, waves, windows } from './shapes';

/** The colors of a city's view: the sky, the sun, distant and near buildings, and lit windows. */
type Tones = { sky: string; sun: string; far: string; near: string; lit: string };

/**
 * Reaches to 101, one past the bottom of the canvas, so no sliver of sky shows under it: with y at
 * 58 the block is 43 high.
 */
const tower = (x: number, y: number, width: number, fill: string) => block(x, y, width, 101 - y, fill);
/**
 * A house front whose sides rise to y and whose stepped top ends 14 above it. With x 4, y 38 and
 * width 22, the roof climbs to 33 at x 8.4, goes straight up to 29 and slopes to a flat top at 24,
 * from x 11.92 to 18.08.
 */
const gable = (x: number, y: number, width: number, fill: string) =>
  area(
    `M${x} 101V${y}L${x + width * 0.2} ${y - 5}V${y - 9}L${x + width * 0.36} ${y - 14}H${x + width * 0.64}L${x + width * 0.8} ${y - 9}V${y - 5}L${x + width} ${y}V101Z`,
    fill,
  );

/**
 * A view returns its shapes without a backdrop and in painting order: what comes later in the list
 * covers what comes before.
 */
const views: Record<string, (tones: Tones) => string> = {
  // The windows span x 40 to 61.8 and y 50 to 95, which keeps them inside the widest part of the
  // tower, 36 to 64.
  ny: ({ sun, far, near, lit }) =>
    [
      disc(70, 34, 17, sun),
      tower(-2, 58, 16, far),
      tower(16, 48, 15, far),
      tower(69, 52, 14, far),
      tower(85, 62, 17, far),
      area('M49.2 8H50.8L52 24H55V32H59V44H64V101H36V44H41V32H45V24H48Z', near),
      windows([40, 50, 6, 8], lit),
    ].join(''),
  la: ({ sun, far, near }) =>
    [
      disc(50, 52, 24, sun),
      area('M-2 74C14 60 28 62 44 70C60 58 82 56 102 68V101H-2Z', far),
      area('M-2 88C30 78 66 80 102 90V101H-2Z', near),
      palm(30, 92, 66, near),
      palm(68, 94, 50, near),
    ].join(''),
  // The lit crosses widen from 39.5 to 59 at the top to 36.5 to 62 at the bottom, following the
  // slanted sides of the tower, so they must change with its path.
  chi: ({ sun, far, near, lit }) =>
    [
      disc(26, 30, 15, sun),
      tower(8, 54, 14, far),
      tower(76, 48, 16, far),
      area('M40 20H58L62 101H36Z', near),
      line('M44 20V7M54 20V10', near, 2),
      line('M39.5 38L60.5 60M59 38L38.5 60M38.5 60L62 84M60.5 60L36.5 84', lit, 1.6),
      waves(86, far),
    ].join(''),
  // The lit strips at x 18 and 67 mirror each other around the middle and stay clear of the tower,
  // which covers 36 to 64.
  mia: ({ sun, far, near, lit }) =>
    [
      disc(76, 28, 14, sun),
      block(14, 50, 72, 51, far),
      area('M36 101V32H41V26H46V16H54V26H59V32H64V101Z', near),
      times(4, (row) => block(18, 58 + row * 10, 15, 4, lit) + block(67, 58 + row * 10, 15, 4, lit)),
      block(48.6, 22, 2.8, 62, lit),
      block(43.4, 36, 2, 48, lit),
      block(54.6, 36, 2, 48, lit),
      block(44, 88, 12, 13, lit),
    ].join(''),
  // The dome is a half circle of radius 19 around x 75, so its top is at 82, where its middle rib
  // starts.
  tor: ({ sun, far, near, lit }) =>
    [
      disc(70, 32, 16, sun),
      tower(4, 62, 15, far),
      tower(21, 54, 13, far),
      tower(80, 58, 18, far),
      area(
        'M49.4 6H50.6L51.4 34H58C60 34 60 42 57 43H53L55.5 101H44.5L47 43H43C40 42 40 34 42 34H48.6Z',
        near,
      ),
      block(42.5, 37, 15, 1.8, lit),
      area('M56 101A19 19 0 0 1 94 101Z', near),
      line('M75 82V100M66 86L61 100M84 86L89 100', lit, 1.3),
    ].join(''),
  // The lattice lines run past the globe on all sides, so the clip path, with the same center and
  // radius as the disc, cuts them to its edge.
  mtl: ({ sun, far, near, lit }) =>
    [
      disc(22, 24, 11, sun),
      area('M-2 78C20 60 36 62 52 72C70 60 88 64 102 74V101H-2Z', far),
      disc(54, 52, 29, near),
      `<clipPath id="globe"><circle cx="54" cy="52" r="29"/></clipPath><g clip-path="url(#globe)">${times(7, (row) => line(`M20 ${28 + row * 9}H90`, lit, 1))}${times(13, (column) => line(`M${column * 10.4 - 22} 82L${column * 10.4 + 12} 19M${column * 10.4 - 22} 19L${column * 10.4 + 12} 82`, lit, 1))}</g>`,
      waves(84, far),
    ].join(''),
  // The lit caps share the two peaks at 22, 34 and 58, 24, and their lower corners lie on or near
  // the slopes, so they must move with the mountains. The water comes before the boat, which would
  // otherwise be covered.
  van: ({ sun, far, near, lit }) =>
    [
      disc(68, 30, 15, sun),
      area('M-2 74L22 34L38 58L58 24L90 70L102 60V101H-2Z', far),
      area('M22 34L30 47L25 45L20 51L16 44ZM58 24L69 40L62 38L56 46L50 38Z', lit),
      waves(74, near),
      area('M24 80L38 62V80ZM40 80V58L52 80ZM54 80V66L64 80Z', lit),
      area('M20 83H68L62 90H27Z', lit),
    ].join(''),
  // The clock face ends at 47.4 and the windows start at 54, so the two do not meet. The hands
  // start at the center of the face and must follow it.
  ldn: ({ sun, far, near, lit }) =>
    [
      disc(28, 30, 15, sun),
      tower(-2, 70, 102, far),
      times(8, (index) => area(`M${index * 13 - 1} 70L${index * 13 + 2} 62L${index * 13 + 5} 70Z`, far)),
      area('M58 6L64 22H66V30H68V101H48V30H50V22H52Z', near),
      disc(58, 40, 7.4, lit),
      line('M58 40V35.4M58 40L61 42', near, 1.4),
      windows([52, 54, 3, 6], lit, [5, 7, 2, 4.4]),
    ].join(''),
  man: ({ sun, far, near, lit }) => {
    // A hexagon standing on its point around x, y: 26 high and 22.6 wide, so neighbors 25 apart
    // leave a gap of 2.4.
    const cell = (x: number, y: number, fill: string) =>
      area(
        `M${x} ${y - 13}L${x + 11.3} ${y - 6.5}V${y + 6.5}L${x} ${y + 13}L${x - 11.3} ${y + 6.5}V${y - 6.5}Z`,
        fill,
      );
    // The honeycomb lies at the back, then the wings, then the body over their lower ends. The
    // stripes run from 38 to 68 while the body covers 40 to 66, so they are clipped to its rounded
    // outline.
    return [
      times(25, (index) => {
        // Five cells to a row, with odd rows shifted by half a cell. Index 7 is row 1, column 2: x
        // is 50 + 12.5, y is 28, and 7 % 4 is 3, so it takes the far tone.
        const row = Math.floor(index / 5);
        return cell((index % 5) * 25 + (row % 2) * 12.5, row * 22 + 6, index % 4 ? far : sun);
      }),
      rotated(
        -32,
        50,
        50,
        `<ellipse cx="40" cy="34" rx="9" ry="17" transform="rotate(-28 40 34)" fill="${lit}"/><ellipse cx="58" cy="34" rx="9" ry="17" transform="rotate(16 58 34)" fill="${lit}"/>`,
        '<clipPath id="bee"><rect x="24" y="40" width="50" height="26" rx="13"/></clipPath>',
        block(24, 40, 50, 26, sun, 13),
        `<g clip-path="url(#bee)">${[24, 40, 52, 64].map((x) => block(x, 38, x === 24 ? 11 : 6, 30, near)).join('')}</g>`,
      ),
    ].join('');
  },
  // The arch is left out of the tower's own path, between x 40 and 60 and up to 82, so the distant
  // buildings show through it.
  par: ({ sun, far, near, lit }) =>
    [
      disc(70, 34, 17, sun),
      area('M-2 80H14V72H30V80H70V70H86V78H102V101H-2Z', far),
      area('M49 8H51L53 34L57 56L72 101H60C60 88 54 82 50 82S40 88 40 101H28L43 56L47 34Z', near),
      block(42.5, 55, 15, 3, lit),
      block(38, 72, 24, 3, lit),
      block(46, 34, 8, 2, lit),
    ].join(''),
  // The ground strip comes last and starts at 96, to cover the feet of the six columns, which run
  // from 76 to 101.
  ber: ({ sun, far, near, lit }) =>
    [
      disc(26, 34, 14, sun),
      area('M69 4H71L72 34H73L75 101H65L67 34H68Z', near),
      disc(70, 38, 9, near),
      line('M61.6 38H78.4', lit, 1.6),
      block(-2, 66, 62, 8, far),
      block(2, 58, 54, 6, far),
      times(6, (index) => block(2 + index * 10, 76, 5, 25, far)),
      block(-2, 96, 104, 6, near),
    ].join(''),
  // Each group of windows starts 5 to the right of its gable and 6 below the gable's y, so a house
  // and its windows have to be moved together.
  ams: ({ sun, far, near, lit }) =>
    [
      disc(76, 20, 11, sun),
      gable(4, 38, 22, near),
      gable(27, 46, 22, far),
      gable(50, 34, 23, near),
      gable(74, 48, 22, far),
      windows([9, 44, 2, 4], lit, [8, 10, 4.4, 6.4]),
      windows([32, 52, 2, 3], lit, [8, 10, 4.4, 6.4]),
      windows([55, 40, 2, 4], lit, [8.6, 10, 4.6, 6.4]),
      windows([79, 54, 2, 3], lit, [8, 10, 4.4, 6.4]),
      waves(86, sun),
      waves(93, near),
    ].join(''),
  // The street falls 14 over a width of 104, about 7.7 degrees. The tram is drawn level and the
  // whole group is then turned by 7.6 to stand on that slope; change one and the other must
  // follow.
  lis: ({ sun, far, near, lit }) =>
    [
      disc(74, 24, 13, sun),
      area('M-2 50H12V38H28V54H44V44H58V62H76V54H102V101H-2Z', far),
      area('M-2 78L102 92V101H-2Z', near),
      rotated(
        7.6,
        50,
        66,
        line('M46 36L54 26H34', near, 1.8),
        block(20, 38, 60, 42, sun, 7),
        block(18, 36, 64, 6, near, 3),
        block(26, 47, 13, 14, lit, 2),
        block(43.5, 47, 13, 14, lit, 2),
        block(61, 47, 13, 14, lit, 2),
        block(20, 66, 60, 4, lit),
        disc(33, 81, 5.5, near),
        disc(67, 81, 5.5, near),
      ),
    ].join(''),
  mil: ({ sun, far, near, lit }) => {
    // A needle that widens over its first 18 units, on a shaft 10 wide that runs down past the
    // canvas.
    const spire = (x: number, top: number, fill: string) =>
      area(`M${x} ${top}L${x + 1.6} ${top + 18}H${x + 5}V101H${x - 5}V${top + 18}H${x - 1.6}Z`, fill);
    // The two far spires come before the front, which hides their lower parts; the three near ones
    // come after it and stand on top.
    return [
      disc(50, 40, 25, sun),
      spire(18, 42, far),
      spire(82, 42, far),
      area('M6 101V74L50 44L94 74V101Z', near),
      spire(34, 28, near),
      spire(66, 28, near),
      spire(50, 10, near),
      times(5, (index) => {
        // Gives 18, 34, 50, 66 and 82, the same centers as the five spires, so each arch sits
        // below one.
        const x = 18 + index * 16;
        return area(`M${x - 4} 101V87A4 4 0 0 1 ${x + 4} 87V101Z`, lit);
      }),
      disc(50, 66, 6, lit),
    ].join('');
  },
  // The lit cap shares the summit edge, 42 to 58 at y 34, with the mountain, and its outer corners
  // at x 32 and 68 lie on the slopes, so both paths must change together.
  tyo: ({ sun, far, near, lit }) =>
    [
      disc(50, 40, 26, sun),
      area('M-6 88C16 78 30 50 42 34H58C70 50 84 78 106 88V101H-6Z', near),
      area('M42 34H58C61.5 39 65 44 68 49L61 46L56 53L50 46L44 53L39 46L32 49C35 44 38.5 39 42 34Z', lit),
      area(
        'M-2 78C10 72 20 74 26 78C34 72 44 74 48 80H-2ZM102 84C92 76 82 78 76 82C70 78 62 80 60 86H102Z',
        far,
      ),
      block(-2, 86, 104, 15, far),
    ].join(''),
  osa: ({ sun, far, near }) => {
    // The ridge is 9 above y, the underside 5 below it, and the upturned tips reach 4 beyond half:
    // a half of 29 spans x 17 to 83.
    const roof = (y: number, half: number) =>
      area(
        `M50 ${y - 9}L${50 + half * 0.7} ${y - 3}C${50 + half * 0.84} ${y} ${50 + half} ${y} ${50 + half + 4} ${y - 3}C${50 + half + 3} ${y + 4} ${50 + half} ${y + 5} ${50 + half - 4} ${y + 5}H${50 - half + 4}C${50 - half} ${y + 5} ${50 - half - 3} ${y + 4} ${50 - half - 4} ${y - 3}C${50 - half} ${y} ${50 - half * 0.84} ${y} ${50 - half * 0.7} ${y - 3}Z`,
        near,
      );
    // The walls come first, so that each roof covers the top of its own wall and the foot of the
    // wall above.
    return [
      disc(74, 26, 14, sun),
      area('M18 101L24 80H76L82 101Z', far),
      block(27, 62, 46, 19, sun),
      block(33, 42, 34, 18, sun),
      block(39, 25, 22, 14, sun),
      roof(64, 29),
      roof(43, 22),
      roof(24, 15),
      times(3, (index) => block(36 + index * 11, 71, 5, 6, near)),
      times(2, (index) => block(41 + index * 12, 50, 5, 6, near)),
    ].join('');
  },
  kyo: ({ sun, far, near, lit }) => {
    // The other measures are multiples of width, so a gate keeps its proportions. With top 18,
    // half 36 and width 8, the curved beam spans x 1.2 to 98.8 and the crossbar starts at 45.2.
    // The posts are 101 high and simply run off the canvas.
    const gate = (top: number, half: number, width: number, fill: string) =>
      [
        area(
          `M${50 - half - width * 1.6} ${top - width * 0.4}Q50 ${top + width * 1.1} ${50 + half + width * 1.6} ${top - width * 0.4}L${50 + half + width} ${top + width * 1.2}Q50 ${top + width * 2.3} ${50 - half - width} ${top + width * 1.2}Z`,
          fill,
        ),
        block(50 - half, top + width * 3.4, half * 2, width, fill),
        block(50 - half + width * 0.6, top + width, width * 1.1, 101, fill),
        block(50 + half - width * 1.7, top + width, width * 1.1, 101, fill),
      ].join('');
    // The small gate spans x 28.6 to 71.4 and so fits between the posts of the large one, whose
    // inner edges are at 27.6 and 72.4.
    return [
      disc(50, 62, 13, sun),
      area('M-2 84C30 76 70 76 102 84V101H-2Z', far),
      area('M46 76H54L66 101H34Z', lit),
      gate(46, 15, 4, near),
      gate(18, 36, 8, near),
    ].join('');
  },
  // Six full diameters, 30 degrees apart, make twelve spoke ends, and a cabin sits on each. Sine
  // and negated cosine count clockwise from the top: index 3 lands at 80, 44.
  yok: ({ sun, far, near, lit }) =>
    [
      tower(-2, 68, 18, far),
      tower(78, 60, 12, far),
      tower(92, 72, 12, far),
      ring(50, 44, 30, near, 3),
      ring(50, 44, 21, near, 1.2),
      times(6, (index) => rotated(index * 30, 50, 44, line('M50 14V74', near, 1.2))),
      times(12, (index) =>
        disc(
          50 + 30 * Math.sin((index * Math.PI) / 6),
          44 - 30 * Math.cos((index * Math.PI) / 6),
          4.2,
          index % 2 ? sun : lit,
        ),
      ),
      line('M50 44L34 92M50 44L66 92', near, 3.4),
      disc(50, 44, 6, sun),
      waves(88, near),
    ].join(''),
};

/** The colors by the icon's version: "vi" (1) shows the city by day, "vii" at dusk, and "viii" at night. */
const palettes: Record<string, (hue: Hue) => Tones> = {
  // Lit parts take the color of the sky, so windows look like openings through the building.
  vi: ({ pale, strong, deep, sun }) => ({ sky: pale, sun, far: strong, near: deep, lit: pale }),
  // Strong is already the sky here, so distant buildings need a mix with deep to stand out from
  // it.
  vii: ({ pale, strong, deep, sun }) => ({
    sky: strong,
    sun: pale,
    far: mix(strong, deep, 0.45),
    near: deep,
    lit: sun,
  }),
  // The sky and the sun are fixed, so at night cities differ only in far, near and lit.
  viii: ({ strong, deep, sun }) => ({
    sky: '#15161C',
    sun: '#F4EFE6',
    far: mix(deep, '#15161C', 0.35),
    near: strong,
    lit: sun,
  }),
};

/**
 * The names are not roles: pale is the sky in one palette and the sun in another.
 */
type Hue = { pale: string; strong: string; deep: string; sun: string };

/**
 * Called while the module loads, so it has to be declared above hues.
 */
const hue = (pale: string, strong: string, deep: string, sun: string): Hue => ({ pale, strong, deep, sun });
const hues: Record<string, Hue> = {
  ny: hue('#F3E7D6', '#E9A15B', '#23262F', '#E4502E'),
  la: hue('#FBE3C8', '#F08A6B', '#5B2A4A', '#F7B84B'),
  chi: hue('#DFE9EE', '#7FA3B8', '#1E2F44', '#E4502E'),
  mia: hue('#FCE1E4', '#F29CA3', '#1F7A78', '#FFC857'),
  tor: hue('#E8EDF0', '#93A7B5', '#26303B', '#D8382B'),
  mtl: hue('#E6EAF6', '#8C9BD1', '#2C2F66', '#F2B33D'),
  van: hue('#E2EFEA', '#6FA596', '#173F3A', '#F0A35A'),
  ldn: hue('#EDE9E0', '#B9AE97', '#2B2A33', '#C9362B'),
  man: hue('#FBEFC9', '#F0D27A', '#221F1A', '#F2B21F'),
  par: hue('#EBE7F2', '#A9A3C9', '#2E2A4D', '#EE7C5B'),
  ber: hue('#EFEDE8', '#B8B2A7', '#232323', '#F2C230'),
  ams: hue('#F4E9DC', '#C9714B', '#3B2A2A', '#5C8FA6'),
  lis: hue('#E4F0F6', '#79B0CF', '#1D4666', '#F5C13B'),
  mil: hue('#F6EAE4', '#DDA592', '#5A2E2B', '#E4502E'),
  tyo: hue('#F6F0E8', '#A9BFD4', '#2D4A73', '#D8342B'),
  osa: hue('#EAF0E4', '#9DB38A', '#22463A', '#E7A93A'),
  kyo: hue('#F7EFE3', '#9AAE8C', '#C93A26', '#F0B94A'),
  yok: hue('#E5EEF7', '#86A9D9', '#22336B', '#F2637E'),
};

/** Draws a city's icon. Its file key is "city", the city's short name and the version. */
export function drawCity(fileKey: string): string | undefined {
  // The name is matched lazily and the version takes what is left: "cityvanvii" gives "van" and
  // "vii". A key that does not match finds no view and no colors, and the result is undefined, so
  // drawAppIcon goes on to its next source.
  const [, city = '', version = ''] = /^city(.{2,3}?)(vi{1,3})$/.exec(fileKey) ?? [];
  const view = views[city];
  const cityHue = hues[city];
  const tones = cityHue && palettes[version]?.(cityHue);
  return view && tones && backdrop(tones.sky) + view(tones);
}
