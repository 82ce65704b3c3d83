import type { Pen } from './draw/pen';
import { group, path } from './draw/shadedShape';
import { darken, lighten, lightness } from './draw/tone';
import { drawLogo } from './emblems';

/* Draws the members' cards, 1000 by 615, with the shop's logo at the top. The app prints names at the bottom. */

type Draw = (pen: Pen, main: string, second: string) => string;

export const CARD_RATIO = 1 / 1.625;

const HEIGHT = 1000 * CARD_RATIO;
const fullCard = `M0 0H1000V${HEIGHT}H0Z`;

const line = (d: string, color: string, width: number, opacity: number) =>
  path(d, `fill="none" stroke="${color}" stroke-width="${width}" stroke-opacity="${opacity}"`);

const range = (length: number) => Array.from({ length }, (_, index) => index);

/** Woven cloth with stripes at its edge. */
const weave: Draw = (_pen, _main, second) =>
  line('M64 0V615M100 0V615', second, 3, 0.55) +
  line('M82 0V615', second, 18, 0.4) +
  line(
    range(84)
      .map((row) => `M0 ${row * 7.4}H1000`)
      .join(''),
    second,
    1.6,
    0.16,
  ) +
  line(
    range(136)
      .map((column) => `M${column * 7.4} 0V${HEIGHT}`)
      .join(''),
    second,
    1.6,
    0.11,
  );

/** Waves, like stitches on indigo cloth. */
const waves: Draw = (_pen, _main, second) => {
  const arcs = range(13).flatMap((row) =>
    range(13).flatMap((column) => {
      const x = column * 92 - (row % 2 ? 46 : 0);
      const y = row * 46 + 30;
      return [46, 34, 22, 10].map((r) => `M${x - r} ${y}a${r} ${r} 0 0 1 ${r * 2} 0`);
    }),
  );
  return line(arcs.join(''), lighten(second, 0.35), 1.8, 0.3);
};

/** A low sun behind hills. */
const hills: Draw = (pen, main, second) => {
  const ridges = range(5).map((ridge) => {
    const y = 250 + ridge * 62;
    return path(
      `M0 ${y + 30}C160 ${y - 50 + ridge * 14} 330 ${y + 60} 520 ${y + 4}S850 ${y - 40} 1000 ${y + 36 - ridge * 10}V700H0Z`,
      `fill="${darken(main, 0.1 + ridge * 0.13)}"`,
    );
  });
  const light = pen.radial(
    [0.5, 0.5, 0.5],
    [0, second, 0.95],
    [0.34, second, 0.9],
    [0.36, second, 0.3],
    [1, second, 0],
  );
  return `<circle cx="330" cy="235" r="330" fill="${light}"/>${ridges.join('')}`;
};

/** Fine curved lines, as on banknotes. */
const rosette: Draw = (_pen, _main, second) => {
  const petals = range(60).map(
    (turn) => `<ellipse cx="500" cy="300" rx="470" ry="150" transform="rotate(${turn * 3} 500 300)"/>`,
  );
  return group(`fill="none" stroke="${second}" stroke-width="1.1" stroke-opacity=".34"`, petals.join(''));
};

/** Pieces of cloth in several shades. */
const patches: Draw = (_pen, main, second) =>
  [
    path('M0 0H420L250 615H0Z', `fill="${lighten(main, 0.1)}"`),
    path('M420 0H700L560 615H250Z', `fill="${darken(main, 0.22)}"`),
    line('M436 0 266 615M716 0 576 615', second, 3, 0.7).replace('/>', ' stroke-dasharray="14 9"/>'),
  ].join('');

/** The trails of stars in a night sky. */
const night: Draw = (_pen, _main, second) => {
  const trails = range(110).map((star) => {
    const r = 26 + star * 7;
    const [from, to] = [star * 2.4, star * 2.4 + 0.34 + (star % 5) * 0.09];
    const toPoint = (angle: number) =>
      `${(690 + r * Math.cos(angle)).toFixed(1)} ${(170 + r * Math.sin(angle)).toFixed(1)}`;
    return `M${toPoint(from)}A${r} ${r} 0 0 1 ${toPoint(to)}`;
  });
  return line(trails.join(''), second, 2, 0.6);
};

/** Layers of cut paper. */
const reef: Draw = (_pen, main, second) =>
  range(6)
    .map((layer) => {
      const y = 90 + layer * 84;
      const tone = layer % 2 ? lighten(main, 0.05 + layer * 0.03) : second;
      return path(
        `M0 ${y}C90 ${y - 80} 170 ${y + 70} 290 ${y - 6}S470 ${y - 90} 600 ${y + 10}S830 ${y + 80} 1000 ${y - 30}V700H0Z`,
        `fill="${tone}" fill-opacity="${layer % 2 ? 0.9 : 0.5}"`,
      );
    })
    .join('');

const designs: Readonly<Record<string, Draw>> = {
  tier__linen: weave,
  tier__indigo: waves,
  tier__ember: hills,
  tier__black: rosette,
  tier__employee: patches,
  night,
  reef,
  dawn: hills,
  bond: rosette,
};

type Card = { handle: string; main: string; second: string };

/** Draws a member's card, with a calm background for printed names. The card for friends has a second logo. */
export function drawCard(pen: Pen, card: Card, hasSecondLogo: boolean): string {
  const [main, second] = [card.main.toLowerCase(), card.second.toLowerCase()];
  const calmColor = lightness(main) < 0.55 ? darken(main, 0.45) : lighten(main, 0.25);
  const background = pen.linear([0, 0, 1, 1], [0, lighten(main, 0.12)], [0.5, main], [1, darken(main, 0.25)]);
  const overlay = pen.linear(
    [0, 0, 0, 1],
    [0.45, calmColor, 0],
    [0.8, calmColor, 0.88],
    [1, calmColor, 0.95],
  );
  return [
    path(fullCard, `fill="${background}"`),
    designs[card.handle]?.(pen, main, second) ?? '',
    path(fullCard, `fill="${overlay}"`),
    drawLogo(905, 96, 44, second),
    hasSecondLogo ? drawLogo(795, 96, 44, second) : '',
  ].join('');
}
