import { path } from '../draw/shadedShape';
import { block, type DrawPlace, disc, drawShopProduct, glow, gradientBand, line, repeat } from './place';

/** A boat on the canal behind the store. */
export const boat: DrawPlace = (pen) => {
  const houses = ['#a5573f', '#d7a86c', '#7d8f80', '#c57a55', '#5e7186', '#b98b62'];
  return [
    gradientBand(pen, '#3f6474', '#dcb998', 0, 640),
    houses
      .map((wall, index) => {
        const x = index * 172 - 16;
        const roof = 300 + ((index * 37) % 70);
        return [
          path(
            `M${x} 640V${roof + 70}L${x + 42} ${roof + 60}L${x + 84} ${roof}L${x + 126} ${roof + 60}L${x + 168} ${roof + 70}V640Z`,
            `fill="${wall}"`,
          ),
          repeat(4, (pane) =>
            block(
              x + 34 + (pane % 2) * 62,
              roof + 100 + Math.floor(pane / 2) * 78,
              36,
              48,
              pane === index % 4 ? '#ffdc96' : '#33424c',
            ),
          ),
        ].join('');
      })
      .join(''),
    block(560, 576, 48, 64, '#2f7a57', 'rx="4"'),
    block(0, 634, 1000, 30, '#5b5450'),
    gradientBand(pen, '#3d6470', '#16323d', 660),
    repeat(14, (index) =>
      line(
        `M${(index * 271) % 900} ${690 + index * 21}h${70 + ((index * 53) % 110)}`,
        '#a9c6c4',
        5,
        'stroke-opacity=".35"',
      ),
    ),
    path(
      'M210 742Q500 800 812 728L752 862Q500 900 286 866Z',
      `fill="${pen.linear([0, 0, 0, 1], [0, '#b5482f'], [0.5, '#8e3524'], [1, '#54201a'])}"`,
    ),
    line('M210 742Q500 800 812 728', '#f2dfc0', 14),
    path('M420 690h210l20 74q-120 22-240 8Z', 'fill="#f2dfc0"'),
    repeat(3, (index) => block(446 + index * 62, 712, 40, 34, '#33424c', 'rx="4"')),
    disc(694, 806, 15, 'none', 'stroke="#f2dfc0" stroke-width="9"'),
    line('M709 806q0 30-18 38', '#f2dfc0', 9),
  ].join('');
};

/** Lanterns over a lane at night. */
export const lanterns: DrawPlace = (pen) => {
  const hung = repeat(34, (index) => {
    const row = Math.floor(index / 7);
    const x = 60 + (index % 7) * 148 + (row % 2) * 62;
    const y = 150 + row * 112 + Math.abs(((index % 7) - 3) * -16) * -1 + 40;
    const size = 15 + row * 5;
    return [
      glow(pen, x, y, size * 3.2, '#ffb65c', 0.6),
      path(
        `M${x - size} ${y - size * 1.1}q${size} ${-size * 0.6} ${size * 2} 0l${-size * 0.3} ${size * 2.3}h${-size * 1.4}Z`,
        `fill="${pen.linear([0, 0, 0, 1], [0, '#e8793a'], [0.6, '#ffc56e'], [1, '#fff0c2'])}"`,
      ),
    ].join('');
  });
  return [
    gradientBand(pen, '#141a3f', '#6b3f6b'),
    path('M0 640L130 560L260 640V1000H0ZM1000 600L850 520L720 610V1000H1000Z', 'fill="#171331"'),
    path('M250 720L340 660L430 720V1000H250ZM740 700L650 650L580 710V1000H740Z', 'fill="#241a40"'),
    path('M430 1000L490 740H540L640 1000Z', 'fill="#c9784f" fill-opacity=".45"'),
    repeat(10, (index) =>
      block(
        [50, 110, 180, 300, 370, 620, 680, 800, 870, 940][index] ?? 0,
        760 + ((index * 67) % 130),
        26,
        38,
        '#ffcf7d',
      ),
    ),
    hung,
  ].join('');
};

/** A terrace at four in the afternoon. */
export const terrace: DrawPlace = async (pen) => {
  return [
    gradientBand(pen, '#c8704a', '#f3cf9a', 0, 520),
    glow(pen, 690, 420, 360, '#fff0c4', 0.8),
    disc(690, 430, 74, '#fff3cf'),
    gradientBand(pen, '#6d8f98', '#3c5f6d', 520, 700),
    line('M640 560H760M610 590H800M655 622H742', '#ffe9bd', 7, 'stroke-opacity=".8"'),
    line('M90 170Q500 300 910 170', '#5a2f25', 5),
    repeat(9, (index) =>
      disc(130 + index * 92, 188 + 60 * Math.sin((Math.PI * (index + 0.5)) / 9), 13, '#ffe2a0'),
    ),
    gradientBand(pen, '#b98b6a', '#8a6049', 690),
    block(0, 600, 1000, 26, '#efe0c9'),
    repeat(14, (index) => block(18 + index * 74, 624, 24, 92, '#e0ccb0', 'rx="10"')),
    path('M150 800H850L900 850H100Z', 'fill="#f4ead8"'),
    block(100, 848, 800, 26, '#cdb697'),
    block(180, 872, 30, 130, '#b59b7c'),
    block(790, 872, 30, 130, '#b59b7c'),
    path(
      'M300 808q-30-150 90-160q122 10 92 160Z',
      `fill="${pen.linear([0, 0, 1, 1], [0, '#3f7366'], [1, '#1f463c'])}"`,
    ),
    path('M474 740q52-8 62-72l26 10q-10 92-84 106Z', 'fill="#24483c"'),
    line('M318 670q10-112 150-6', '#1b2b2a', 14),
    disc(390, 640, 15, '#d6a441'),
    line('M556 640q-20-36 4-66t0-66', '#fff7e6', 8, 'stroke-opacity=".75"'),
    await drawShopProduct(pen, 'mug', ['#e9dfca', '#a64b2e', '#5e4a3c'], {
      x: 650,
      y: 822,
      width: 140,
      height: 130,
      stands: true,
    }),
    await drawShopProduct(pen, 'mug', ['#cf9f3c', '#f3e5c0', '#3f3a2a'], {
      x: 780,
      y: 836,
      width: 140,
      height: 130,
      stands: true,
    }),
  ].join('');
};

/** A bridge with the sun between its cables. */
export const bridge: DrawPlace = (pen) =>
  [
    gradientBand(pen, '#4b4a78', '#f4b27c', 0, 700),
    glow(pen, 500, 560, 430, '#fff0bf', 0.9),
    disc(500, 560, 84, '#fff5d6'),
    path(
      'M0 700V600h60v-60h70v80h50v-130h60v150h70V700ZM1000 700V580h-70v-70h-60v110h-60v-60h-70v90h-50v50Z',
      'fill="#5f4a6b" fill-opacity=".7"',
    ),
    gradientBand(pen, '#c98363', '#3d3a5e', 700),
    line('M440 740H560M410 780H590M450 822H550M470 866H530', '#fff0c4', 9, 'stroke-opacity=".75"'),
    ...[
      [310, -1],
      [690, 1],
    ].flatMap(([tower = 0, side = 1]) => [
      repeat(9, (index) =>
        line(
          `M${tower} ${250 + index * 26}L${tower + side * (90 + index * 46)} 684M${tower} ${250 + index * 26}L${tower - side * (18 + index * 18)} 684`,
          '#2d2745',
          4,
        ),
      ),
      path(`M${tower - 26} 960V210h16v-40h20v40h16V960Z`, 'fill="#2d2745"'),
    ]),
    block(0, 680, 1000, 26, '#2d2745'),
  ].join('');

/** A quay in spring. */
export const quay: DrawPlace = async (pen) => {
  return [
    gradientBand(pen, '#6f8ea0', '#eed9c0', 0, 560),
    path('M0 500q80-90 190-70t200-20t230 30t380-20V570H0Z', 'fill="#8ba08c"'),
    gradientBand(pen, '#7e9ca3', '#45626d', 560),
    path('M0 470H1000V520H0Z', 'fill="#cbb79c"'),
    path(
      'M0 520H1000V610H920a100 84 0 0 0-200 0H610a110 90 0 0 0-220 0H280a100 84 0 0 0-200 0H0Z',
      'fill="#b8a184"',
    ),
    repeat(9, (index) =>
      line(
        `M${(index * 317) % 860} ${636 + index * 16}h${90 + ((index * 41) % 80)}`,
        '#dfe9e4',
        5,
        'stroke-opacity=".4"',
      ),
    ),
    line('M150 470V330M850 470V330', '#2b3236', 10),
    disc(150, 318, 22, '#fff0c4'),
    disc(850, 318, 22, '#fff0c4'),
    gradientBand(pen, '#d8c5a8', '#a58e70', 800),
    block(0, 790, 1000, 30, '#eadbc2'),
    repeat(3, (row) => line(`M0 ${872 + row * 56}H1000`, '#8d7859', 4, 'stroke-opacity=".6"')),
    repeat(8, (index) =>
      line(
        `M${70 + index * 134 - (index % 2) * 40} ${index % 2 ? 820 : 872}v52`,
        '#8d7859',
        4,
        'stroke-opacity=".6"',
      ),
    ),
    await drawShopProduct(pen, 'boot', ['#6d3f2a', '#c9a27a', '#1f2a36'], {
      x: 520,
      y: 806,
      width: 420,
      height: 340,
      stands: true,
    }),
  ].join('');
};

/** The footprints of two people at a place with a view. */
export const footprints: DrawPlace = (pen) => {
  const sole = (x: number, y: number, angle: number, size: number) =>
    `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${size} ${size * 0.72})" fill="#6f6259"><path d="M-32-60q0-62 34-62t34 62q0 44-12 74h-42q-14-34-14-74Z"/><path d="M-20 28h44q6 56-22 56t-22-56Z"/></g>`;
  return [
    gradientBand(pen, '#3d4673', '#f0a77d', 0, 620),
    repeat(18, (index) =>
      disc((index * 233) % 1000, 40 + ((index * 97) % 220), 3, '#fff3d6', 'fill-opacity=".8"'),
    ),
    block(640, 420, 144, 120, '#efe3cf'),
    path('M660 422a52 52 0 0 1 104 0Z', 'fill="#f8efdd"'),
    line('M712 370L742 332', '#2b2433', 9),
    path('M0 630Q180 490 420 540T760 470T1000 540V640H0Z', 'fill="#4f3f56"'),
    gradientBand(pen, '#bfae9e', '#94847a', 620),
    line('M0 730H1000M330 620L220 1000M700 620L810 1000', '#83746a', 5),
    sole(380, 800, -8, 1.05),
    sole(468, 786, 4, 1.05),
    sole(590, 800, -5, 0.82),
    sole(660, 808, 8, 0.82),
  ].join('');
};
