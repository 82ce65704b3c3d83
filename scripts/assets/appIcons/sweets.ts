import { area, backdrop, block, disc, line, ring, rotated, times } from './shapes';

const SPRINKLES = ['#E4502E', '#F7C244', '#3F8F86', '#FFFFFF', '#7C5CC4'];
const sprinkle = (x: number, y: number, index: number) =>
  rotated(
    (index * 47) % 180,
    x,
    y,
    block(x - 2.6, y - 0.9, 5.2, 1.8, SPRINKLES[index % SPRINKLES.length] ?? '#FFFFFF', 0.9),
  );
const cone = (top: number) =>
  area(`M33 ${top}H67L50 92Z`, '#D9944A') +
  `<clipPath id="cone"><path d="M33 ${top}H67L50 92Z"/></clipPath><g clip-path="url(#cone)">${times(7, (index) => line(`M${index * 9 + 8} ${top - 4}L${index * 9 + 34} 96M${92 - index * 9} ${top - 4}L${66 - index * 9} 96`, '#B8722F', 1.4))}</g>`;

/** The icons of the dessert bar. */
export const sweets: Record<string, string> = {
  nibbetswirl:
    backdrop('#F9C9CF') +
    cone(56) +
    area(
      'M50 10C56 14 56 20 53 24C62 25 64 33 59 37C69 38 71 48 64 52C72 55 70 63 62 63H38C30 63 28 55 36 52C29 48 31 38 41 37C37 30 44 26 48 22C50 18 50 14 50 10Z',
      '#FFFBF2',
    ) +
    line('M42 37.6C50 41 58 36 60 31M36 52C48 57 62 50 65 44', '#EBD9C8', 2),
  nibbetcone:
    backdrop('#BFE3D9') +
    cone(54) +
    disc(39, 46, 15, '#F48BA0') +
    disc(61, 46, 15, '#FFF6E4') +
    disc(50, 30, 16, '#7A4B35') +
    times(7, (index) => sprinkle(41 + ((index * 13) % 20), 22 + ((index * 7) % 16), index)),
  nibbetpop:
    backdrop('#FFD36E') +
    block(45.5, 66, 9, 26, '#E9C08C', 4.5) +
    '<clipPath id="pop"><path d="M29 34A21 21 0 0 1 71 34V68A5 5 0 0 1 66 73H34A5 5 0 0 1 29 68Z"/></clipPath>' +
    `<g clip-path="url(#pop)">${block(20, 10, 60, 24, '#E4502E')}${block(20, 34, 60, 20, '#FFF3DF')}${block(20, 54, 60, 24, '#4E7FB8')}${block(38, 20, 4, 44, '#FFFFFF55', 2)}${block(58, 20, 4, 44, '#FFFFFF55', 2)}</g>`,
  nibbetcookie:
    backdrop('#6B3F2A') +
    '<mask id="bite"><path d="M0 0H100V100H0Z" fill="#fff"/><circle cx="80" cy="26" r="11"/><circle cx="68" cy="17" r="8"/><circle cx="85" cy="42" r="7"/></mask>' +
    `<g mask="url(#bite)">${disc(50, 52, 33, '#E0A566')}${[
      [38, 38],
      [58, 46],
      [36, 62],
      [56, 70],
      [70, 60],
      [46, 52],
      [27, 50],
    ]
      .map(([x = 0, y = 0], index) => disc(x, y, index % 2 ? 4.6 : 3.6, '#3E2218'))
      .join('')}</g>`,
  nibbetdonut:
    backdrop('#FBE6C9') +
    ring(50, 50, 23.5, '#D99A56', 23) +
    ring(50, 49, 23.5, '#F2849E', 18.5) +
    times(18, (index) => {
      const angle = (index * Math.PI) / 9;
      const r = 18.5 + ((index * 5) % 11);
      return sprinkle(50 + r * Math.cos(angle), 49 + r * Math.sin(angle), index);
    }),
  nibbetcherry:
    backdrop('#F6EFE3') +
    line('M34 62C36 40 46 26 62 16C64 34 66 46 67 56', '#3E5B3A', 3) +
    area('M62 16C70 6 84 8 90 16C82 26 70 26 62 16Z', '#6E9A5B') +
    disc(33, 70, 16, '#C9202F') +
    disc(67, 66, 16, '#E4382F') +
    line('M24 66A10 10 0 0 1 30 60M58 62A10 10 0 0 1 64 56', '#FFFFFFAA', 2.6),
  nibbetsundae:
    backdrop('#C9D8F2') +
    disc(36, 42, 14, '#FFF6E4') +
    disc(64, 42, 14, '#F7B3C0') +
    disc(50, 31, 15, '#8A5A3E') +
    disc(50, 14, 5, '#D8282F') +
    area(
      'M22 46H78C76 64 66 72 55 74V84H66A3 3 0 0 1 66 91H34A3 3 0 0 1 34 84H45V74C34 72 24 64 22 46Z',
      '#FFFFFFDD',
    ) +
    area('M28 54H72C69 63 62 68 50 68S31 63 28 54Z', '#F48BA0'),
  nibbetmacaron:
    backdrop('#E8DDF5') +
    ['#8E6BC4', '#F2849E', '#6FB0A0']
      .map((tone, index) => {
        const y = 16 + index * 25;
        return (
          area(`M24 ${y + 10}C24 ${y + 1} 34 ${y} 50 ${y}S76 ${y + 1} 76 ${y + 10}Z`, tone) +
          block(26, y + 9.6, 48, 4, '#FFF6E9', 2) +
          area(`M24 ${y + 13}H76C76 ${y + 20} 68 ${y + 22} 50 ${y + 22}S24 ${y + 20} 24 ${y + 13}Z`, tone)
        );
      })
      .join(''),
  nibbetwaffle:
    backdrop('#3F6FA8') +
    block(18, 18, 64, 64, '#E6AE5C', 12) +
    times(9, (index) =>
      block(24.5 + (index % 3) * 18.5, 24.5 + Math.floor(index / 3) * 18.5, 14, 14, '#C98635', 3),
    ) +
    area(
      'M26 34C40 26 62 28 74 34C78 42 72 44 72 52C72 58 66 58 66 52C66 46 58 46 56 54C54 70 46 70 46 56C46 48 38 48 36 54C34 58 28 56 28 50C28 44 22 42 26 34Z',
      '#8A4B20',
    ) +
    block(43, 31, 14, 10, '#FFE9A8', 2),
  nibbetshake:
    backdrop('#F4D7C4') +
    line('M56 30L64 4', '#E4502E', 4) +
    area('M32 32C32 18 42 14 50 14S68 18 68 32Z', '#FFFFFF') +
    area('M28 32H72L66 90H34Z', '#F48BA0') +
    area('M30 50C38 44 44 56 52 50S64 46 70 50L66 90H34Z', '#FFE3E0') +
    block(26, 30, 48, 5, '#FFFFFF', 2.5),
  nibbetcake:
    backdrop('#2E6F68') +
    area('M18 52L82 40V80L18 84Z', '#F7E3C3') +
    area('M18 52L82 40V50L18 62Z', '#F2849E') +
    area('M18 68L82 62V67L18 73Z', '#F2849E') +
    area('M18 52C30 36 56 30 82 40Z', '#FFF6EC') +
    block(52, 20, 3.6, 18, '#F7C244', 1.8) +
    area('M53.8 8C57 12 57.6 14 57 16.4A3.2 3.2 0 0 1 50.6 16.4C50 14 51 12 53.8 8Z', '#E4502E'),
  nibbetcandy:
    backdrop('#F7C244') +
    area('M24 50L8 34C4 46 4 54 8 66ZM76 50L92 34C96 46 96 54 92 66Z', '#E4502E') +
    disc(50, 50, 26, '#FFFFFF') +
    times(6, (index) =>
      rotated(
        index * 60,
        50,
        50,
        area('M50 50C50 38 56 30 62 27A26 26 0 0 1 73 38C62 38 56 42 50 50Z', '#E4502E'),
      ),
    ),
};
