import { group, path } from '../draw/shadedShape';
import { block, type DrawPlace, disc, drawShopProduct, glow, gradientBand, line, repeat } from './place';

/** A staircase with a squeaking step, the third from the top. */
export const stair: DrawPlace = async (pen) => {
  const left = (step: number) => 150 + step * 118;
  const top = (step: number) => 850 - step * 82;
  const profile = repeat(8, (step) => `V${top(step)}H${left(step + 1)}`);
  const [x, y] = [left(5) + 30, top(5) - 26];
  const squeak = `M${x} ${y}v-34M${x - 28} ${y - 4}l-16-28M${x + 28} ${y - 4}l16-28`;
  return [
    gradientBand(pen, '#8a4a35', '#c98a68'),
    path('M40 40H180V230H40Z', 'fill="#f3d9a4"'),
    line('M110 40V230M40 135H180', '#7c4331', 12),
    path('M40 230H180L760 1000H320Z', 'fill="#ffe9bd" fill-opacity=".16"'),
    path(
      `M${left(0)} 1000${profile}V1000Z`,
      `fill="${pen.linear([0, 0, 1, 1], [0, '#6d3a2b'], [1, '#3d211d'])}"`,
    ),
    repeat(8, (step) =>
      block(left(step) - 14, top(step), 136, 18, step === 5 ? '#f0c063' : '#d8a27c', 'rx="4"'),
    ),
    repeat(7, (step) => line(`M${left(step) + 84} ${top(step)}V${top(step) - 190}`, '#f0d8bf', 9)),
    line('M210 677L1060 86', '#5a2f25', 24),
    line(squeak, '#fff3d6', 8),
    await drawShopProduct(pen, 'boot', ['#8a5f3c', '#d9b98f', '#1f2a36'], {
      x: 205,
      y: 1002,
      width: 250,
      height: 190,
      stands: true,
    }),
  ].join('');
};

/** A wooden cabinet with a lock. */
export const cabinet: DrawPlace = (pen) =>
  [
    gradientBand(pen, '#1f2a2c', '#35484a'),
    repeat(6, (index) =>
      block(20 + index * 168, 60, 128, 760, '#2a393b', 'rx="6" stroke="#1a2426" stroke-width="6"'),
    ),
    gradientBand(pen, '#4d3a2c', '#2b201b', 860),
    block(250, 230, 500, 650, '#5b3626', 'rx="10"'),
    block(276, 258, 214, 590, pen.linear([0, 0, 1, 1], [0, '#8c553a'], [1, '#6b3f2c']), 'rx="6"'),
    block(510, 258, 214, 590, pen.linear([0, 0, 1, 1], [0, '#8c553a'], [1, '#6b3f2c']), 'rx="6"'),
    repeat(4, (index) =>
      block(
        index % 2 ? 540 : 306,
        index < 2 ? 300 : 590,
        154,
        index < 2 ? 240 : 210,
        'none',
        'rx="4" stroke="#4d2c20" stroke-width="7"',
      ),
    ),
    glow(pen, 500, 560, 260),
    block(492, 258, 16, 590, '#ffd48a'),
    path('M440 540h120v96a20 20 0 0 1-20 20h-80a20 20 0 0 1-20-20Z', 'fill="#d6a441"'),
    line('M462 540v-36a38 38 0 0 1 76 0v36', '#b98a31', 18),
    disc(500, 586, 14, '#3b2417'),
    line('M500 590V622', '#3b2417', 11),
    path('M270 880h40v44h-40ZM690 880h40v44h-40Z', 'fill="#3d251b"'),
  ].join('');

/** A snack counter with a single stool. */
export const counter: DrawPlace = async (pen) => {
  return [
    gradientBand(pen, '#3b2a24', '#6b4a38'),
    repeat(13, (index) => line(`M${index * 84} 0V1000`, '#2f211c', 5)),
    block(170, 220, 660, 420, '#f2cf8c', 'rx="6"'),
    block(170, 220, 660, 420, pen.linear([0, 0, 0, 1], [0, '#7d4a26', 0.55], [1, '#7d4a26', 0]), 'rx="6"'),
    line('M210 470H790', '#8a5a38', 12),
    repeat(6, (index) =>
      block(
        250 + index * 96,
        404 - (index % 3) * 14,
        44,
        60 + (index % 3) * 14,
        ['#a64b2e', '#e9e0d0', '#3d5474'][index % 3] ?? '',
        'rx="8"',
      ),
    ),
    repeat(4, (index) =>
      path(
        `M${172 + index * 165} 190h158v150q-79 26-158 0Z`,
        `fill="${pen.linear([0, 0, 1, 0], [0, '#2d4468'], [0.5, '#3d5880'], [1, '#2d4468'])}"`,
      ),
    ),
    block(130, 172, 740, 22, '#a8744c', 'rx="10"'),
    block(110, 640, 780, 34, '#c08a5c', 'rx="6"'),
    gradientBand(pen, '#54483f', '#332b27', 880),
    line('M452 800L420 950M548 800L580 950M436 880H564', '#d2a277', 16),
    block(410, 772, 180, 34, '#e0b388', 'rx="17"'),
    await drawShopProduct(pen, 'mug', ['#e7ebdf', '#a64b2e', '#5e4a3c'], {
      x: 690,
      y: 644,
      width: 110,
      height: 110,
      stands: true,
    }),
  ].join('');
};

/** A coat on a hook on a brick wall. */
export const coatHook: DrawPlace = async (pen) => {
  const bricks = repeat(14, (row) =>
    repeat(8, (index) =>
      block(
        index * 140 - (row % 2) * 70,
        row * 66 + 6,
        132,
        58,
        (row * 5 + index * 3) % 7 ? '#7e4a3c' : '#8d5745',
        'rx="4"',
      ),
    ),
  );
  return [
    gradientBand(pen, '#5f382f', '#4d2d27'),
    bricks,
    block(0, 0, 1000, 1000, pen.linear([0, 0, 0, 1], [0, '#1f1516', 0.5], [0.6, '#1f1516', 0]), ''),
    gradientBand(pen, '#8b7a66', '#5d5145', 920),
    repeat(8, (index) =>
      path(`M${index * 125} 0h125v86q-62 44-125 0Z`, `fill="${index % 2 ? '#f1e6d2' : '#2f5d50'}"`),
    ),
    block(180, 270, 640, 44, '#a9784f', 'rx="6"'),
    repeat(3, (index) => line(`M${280 + index * 220} 296v34q0 22 26 16`, '#d6a441', 12)),
    await drawShopProduct(pen, 'coat', ['#c79a5b', '#efd9b4', '#2b2a33'], {
      x: 500,
      y: 628,
      width: 520,
      height: 590,
    }),
    line('M690 420Q742 470 728 540', '#f4ead7', 5),
    path('M700 536l52-8 12 96-56 8Z', 'fill="#f7f0e0"'),
    line('M716 562l32-5M719 582l32-5M722 602l20-3', '#a64b2e', 4),
  ].join('');
};

/** A loom with a half-woven cloth. */
export const loom: DrawPlace = (pen) =>
  [
    gradientBand(pen, '#33474a', '#7d9490'),
    path('M360 0H640V170H360Z', 'fill="#cfe0d8" fill-opacity=".75"'),
    line('M500 0V170M360 80H640', '#33474a', 10),
    gradientBand(pen, '#8a6a4e', '#54402f', 860),
    group(
      'transform="translate(90 169) scale(.82)"',
      repeat(46, (index) => line(`M${228 + index * 12} 250V640`, index % 6 ? '#f2e7d3' : '#d3563a', 4)),
      block(222, 600, 556, 250, '#e9dcc3'),
      repeat(10, (row) =>
        block(
          222,
          604 + row * 25,
          556,
          12,
          ['#a64b2e', '#24483c', '#cf9f3c', '#a64b2e', '#3d5474'][row % 5] ?? '',
        ),
      ),
      repeat(46, (index) => line(`M${228 + index * 12} 604V846`, '#f2e7d3', 2, 'stroke-dasharray="12 13"')),
      block(150, 200, 52, 740, '#9c6a44', 'rx="8"'),
      block(798, 200, 52, 740, '#9c6a44', 'rx="8"'),
      block(120, 220, 760, 48, '#b98357', 'rx="12"'),
      block(120, 838, 760, 48, '#b98357', 'rx="12"'),
      block(180, 430, 640, 30, '#7b4e31', 'rx="8"'),
      path('M360 560q120-44 260 0q-140 44-260 0Z', 'fill="#5b3623"'),
      path('M430 560q60-20 120 0q-60 20-120 0Z', 'fill="#cf9f3c"'),
    ),
  ].join('');

/** Two doors, of which the second is open. */
export const otherDoor: DrawPlace = (pen) =>
  [
    gradientBand(pen, '#232c3d', '#3d4a60'),
    repeat(11, (row) => line(`M0 ${row * 82 + 30}H1000`, '#1e2635', 5)),
    gradientBand(pen, '#5a6271', '#2c3340', 860),
    block(150, 300, 250, 562, '#18202d'),
    block(168, 318, 214, 544, pen.linear([0, 0, 1, 1], [0, '#7b3a32'], [1, '#59271f'])),
    block(196, 350, 158, 200, 'none', 'stroke="#46201a" stroke-width="8"'),
    block(196, 590, 158, 230, 'none', 'stroke="#46201a" stroke-width="8"'),
    disc(360, 590, 11, '#d6a441'),
    glow(pen, 690, 580, 420, '#ffc876', 0.6),
    block(560, 300, 250, 562, '#18202d'),
    block(578, 318, 214, 544, pen.linear([0, 0, 0, 1], [0, '#ffe2a6'], [1, '#f2b55c'])),
    path(
      'M578 318L690 352V900L578 862Z',
      `fill="${pen.linear([0, 0, 1, 0], [0, '#2c6355'], [1, '#1d463c'])}"`,
    ),
    disc(670, 612, 11, '#d6a441'),
    path('M690 862H792L980 1000H640Z', 'fill="#ffd48a" fill-opacity=".5"'),
    block(250, 238, 50, 34, '#d9dfe8', 'rx="4"'),
  ].join('');
