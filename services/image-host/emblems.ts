import type { Pen } from './draw/pen';
import { path } from './draw/shadedShape';
import { darken, lighten, mix } from './draw/tone';

/** The shop's logo: the sun over the sea. */
export const drawLogo = (x: number, y: number, r: number, fill: string) =>
  path(
    `M${x - r} ${y}a${r} ${r} 0 0 1 ${r * 2} 0ZM${x - r * 1.1} ${y + r * 0.14}h${r * 2.2}v${r * 0.12}h${-r * 2.2}ZM${x - r * 0.85} ${y + r * 0.38}h${r * 1.7}v${r * 0.1}h${-r * 1.7}Z`,
    `fill="${fill}"`,
  );

/** A stamp of the punch card, filled or still empty, on a canvas of 1000 by 1000. */
export const drawStamp = (isFilled: boolean): string =>
  isFilled
    ? `<circle cx="500" cy="500" r="440" fill="#a64b2e"/>${drawLogo(500, 540, 230, '#f1dfa4')}`
    : `<circle cx="500" cy="500" r="430" fill="none" stroke="#b9a88c" stroke-width="24" stroke-dasharray="60 34"/>${drawLogo(500, 540, 210, '#d9cbb2')}`;

/** The logo of the dessert products: a cone, an ice pop and a cupcake, on a canvas of 1000 by 330. */
export const drawDessertSign = (): string =>
  [
    path('M60 130h140L130 310Z', 'fill="#c08a3e"'),
    path('M50 130a80 80 0 0 1 160 0Z', 'fill="#d96c5f"'),
    path('M330 285h30v40h-30Z', 'fill="#c08a3e"'),
    path('M275 95a70 70 0 0 1 140 0v190H275Z', 'fill="#6f9d86"'),
    path('M480 165h170l-22 145H502Z', 'fill="#c08a3e"'),
    path('M470 150a95 95 0 0 1 190 0Z', 'fill="#e8a76c"'),
  ].join('');

export const drawSwatch = (pen: Pen, color: string): string =>
  path(
    'M0 0H1000V1000H0Z',
    `fill="${pen.linear([0, 0, 1, 1], [0, lighten(color, 0.12)], [1, mix(color, darken(color, 0.2), 0.6)])}"`,
  );
