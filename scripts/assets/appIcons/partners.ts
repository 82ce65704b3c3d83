/*
 * Holds the finished drawings of the partner icons, which drawAppIcon looks up by the whole file
 * key after its other sources. The strings are put together once, when the module loads, and
 * nothing changes them afterwards. Each paints from back to front, so the order of the joined
 * parts matters. Most begin with a backdrop; withbluehour and withmossember instead cover the
 * canvas with blocks that overlap slightly, such as bands 18 high placed 16.7 apart, so that no
 * gap shows between them.
 */
import { area, backdrop, block, disc, line, ring, rotated, times, waves } from './shapes';

/** The icons of collaborations with brands, by the brand's name. */
export const partners: Record<string, string> = {
  withbluehour:
    ['#1B2350', '#2C3F8A', '#4A6CC0', '#86A6DE', '#F2C6A8', '#E4825A']
      .map((tone, index) => block(-1, index * 16.7 - 1, 102, 18, tone))
      .join('') + disc(50, 66, 17, '#FBE3C0'),
  withglassorchard:
    backdrop('#E9F0E2') +
    area(
      'M50 34C40 24 22 28 20 48C18 70 34 88 44 88C48 88 48 86 50 86S52 88 56 88C66 88 82 70 80 48C78 28 60 24 50 34Z',
      '#C9DDA9',
    ) +
    area('M50 34C60 24 78 28 80 48C82 70 66 88 56 88C52 88 52 86 50 86Z', '#8DB36A') +
    line('M50 34C50 24 54 18 60 14', '#4C3A2A', 4) +
    area('M60 22C66 12 78 12 84 16C80 26 70 28 60 22Z', '#3F7A4C') +
    line('M30 46C31 40 34 37 38 36', '#FFFFFF', 4),
  withhanamori:
    backdrop('#F5DDE1') +
    times(7, (index) =>
      rotated(
        index * 51.4,
        50,
        50,
        `<ellipse cx="50" cy="27" rx="10" ry="19" fill="${index % 2 ? '#D9556B' : '#B83A55'}"/>`,
      ),
    ) +
    disc(50, 50, 12, '#F7D06A') +
    times(8, (index) => rotated(index * 45, 50, 50, disc(50, 42, 1.6, '#7A2A3A'))),
  withkumostudio:
    backdrop('#6FA8D6') +
    disc(68, 32, 15, '#F9D465') +
    area('M24 74A15 15 0 0 1 26 44A21 21 0 0 1 64 40A17 17 0 0 1 78 74Z', '#FFFFFF') +
    area('M42 88A8 8 0 0 1 43 72A11 11 0 0 1 64 70A9 9 0 0 1 74 88Z', '#DCE9F4'),
  withmossember:
    block(-1, -1, 52, 102, '#4F6B45') +
    block(50, -1, 51, 102, '#241A1A') +
    area('M50 20A30 30 0 0 0 50 80Z', '#A9C08F') +
    area('M50 20A30 30 0 0 1 50 80Z', '#E4502E'),
  withnightswim:
    backdrop('#0F1B33') +
    disc(50, 34, 18, '#F1E9D6') +
    disc(57, 30, 15, '#0F1B33') +
    waves(58, '#1F4C7A') +
    waves(72, '#2F79A8') +
    waves(86, '#7FC4D8'),
  withpapercrane:
    backdrop('#E4502E') +
    area('M10 30L50 54L34 74Z', '#FFFFFF') +
    area('M50 54L90 18L62 72Z', '#F3E6DA') +
    area('M34 74L50 54L62 72L48 86Z', '#FFFFFF') +
    area('M50 54L62 72L48 86Z', '#E3CDBB') +
    area('M62 72L86 62L80 68L70 76Z', '#FFFFFF') +
    area('M34 74L20 90L48 86Z', '#F3E6DA'),
  withquietmotor:
    backdrop('#D8D4CB') +
    ring(50, 50, 32, '#1E1E20', 12) +
    ring(50, 50, 22, '#8E8B85', 3) +
    times(5, (index) => rotated(index * 72, 50, 50, area('M47 50L44 29H56L53 50Z', '#8E8B85'))) +
    disc(50, 50, 7, '#E4502E'),
  withriverathletic:
    backdrop('#B8432B') +
    times(
      5,
      (lane) =>
        `<path d="M${16 + lane * 11} 104V${58}C${16 + lane * 11} ${30 - lane * 3} ${50 + lane * 7} ${44 + lane * 2} ${64 + lane * 8} -4" fill="none" stroke="#F6EDE0" stroke-width="2.6"/>`,
    ) +
    disc(32.6, 74, 7, '#F7C244'),
  withvelvetstatic:
    backdrop('#3B1746') +
    times(11, (row) =>
      times(11, (column) => {
        // Measured in grid steps from the middle dot, at row 5 and column 5; a corner is about
        // 7.07 away.
        const distance = Math.hypot(column - 5, row - 5);
        // Dots shrink away from the middle, and the remainder adds 0, 0.35 or 0.7 for an uneven
        // look. The middle dot gets 3.9 + 0.35 = 4.25 and the top left corner about 0.93. The dots
        // are 9.4 apart, so even the largest do not touch.
        const size = 3.9 - distance * 0.42 + ((row * column) % 3) * 0.35;
        return size > 0.5
          ? disc(column * 9.4 + 3, row * 9.4 + 3, size, (row + column) % 4 ? '#E86FA9' : '#F9C9A1')
          : '';
      }),
    ),
};
