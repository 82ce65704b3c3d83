import { group, path, shadedShape } from '../draw/shadedShape';
import { darken } from '../draw/tone';
import { chooseVariant, type Paint } from './paint';

/** The colors of the soles' materials. */
export const GUM = '#b88a5a';
export const RUBBER = '#37363a';
export const CREPE = '#e3d5b6';

type Mark = (color: string) => string;

const bars: Mark = (color) =>
  shadedShape('M0 122C30 90 60 50 76 0L102 0C88 54 62 90 36 118Z', color, 10) +
  shadedShape('M52 117C80 84 104 46 118 0L142 0C130 52 110 84 86 114Z', color, 10);

const sun: Mark = (color) =>
  shadedShape('M12 66a58 58 0 0 1 116 0Z', color, 10) +
  path('M6 78h128v11H6zM26 100h88v9H26z', `fill="${color}"`);

const arrows: Mark = (color) =>
  [0, 56].map((x) => shadedShape(`M${x} 8h30l42 52l-42 52h-30l42 -52z`, color, 8)).join('');

const ring: Mark = (color) =>
  `<circle cx="70" cy="60" r="42" fill="none" stroke="${darken(color, 0.3)}" stroke-width="21"/><circle cx="70" cy="60" r="42" fill="none" stroke="${color}" stroke-width="18"/>`;

const leaf: Mark = (color) =>
  shadedShape('M0 112C6 40 66 2 144 4C138 76 80 118 0 112Z', color, 10) +
  path('M12 102C48 76 84 48 126 18', 'fill="none" stroke="#fffdf8" stroke-opacity=".5" stroke-width="5"');

/** The brand's logo on the side of a shoe. It is 140 by 120 large and starts at the given corner. */
export const sideMark = (paint: Paint, x: number, y: number, scale = 1) =>
  group(
    `transform="translate(${x} ${y}) scale(${scale})"`,
    chooseVariant(paint, bars, sun, arrows, ring, leaf)(paint.accent),
  );
