import { fitWordmark } from '../wordmark';
import type { Face } from './faces';

/*
 * The styles in which brand names are set. Each one returns HTML at any size, black on white; white becomes
 * transparent.
 * Lines are as high as their capitals, so that rules, frames and stacks have even distances.
 */

type TextStyle = { size?: number; space?: number; css?: string };

const line = (face: Face, text: string, { size = 1, space = 0, css = '' }: TextStyle = {}) =>
  `<div style="font-family:${face};font-size:${size}em;letter-spacing:${space}em;margin-right:${-space}em;${css}">${text}</div>`;
/** A line that is stretched to the width of its stack. */
const justified = (face: Face, text: string, css = '') =>
  `<div class="fit" style="font-family:${face};${css}"><span>${text}</span></div>`;
const box = (css: string, ...content: string[]) => `<div style="${css}">${content.join('')}</div>`;
const stack = (gap: number, ...content: string[]) =>
  box(`display:flex;flex-direction:column;align-items:center;gap:${gap}em`, ...content);
const row = (gap: number, ...content: string[]) =>
  box(`display:flex;align-items:center;justify-content:center;gap:${gap}em`, ...content);

const caps = (text: string) => text.toUpperCase();
const lower = (text: string) => text.toLowerCase();
const getWords = (name: string) => name.split(' ');
const initials = (name: string) =>
  getWords(name)
    .map((word) => word[0])
    .filter((letter) => letter !== '&')
    .join('');
/** Splits a name into two lines of similar length. */
function splitInHalf(name: string): [string, string] {
  const words = getWords(name);
  const breaks = words.slice(1).map((_, index) => {
    const first = words.slice(0, index + 1).join(' ');
    const second = words.slice(index + 1).join(' ');
    return { first, second, difference: Math.abs(first.length - second.length) };
  });
  const best = breaks.sort((a, b) => a.difference - b.difference)[0];
  return best ? [best.first, best.second] : [name, ''];
}
const splitLines = (name: string) => splitInHalf(name).filter(Boolean);
const stacked = (name: string, gap: number, face: Face, style: TextStyle, toCase = caps) =>
  stack(gap, ...splitLines(toCase(name)).map((text) => line(face, text, style)));

export const logoStyles = {
  house: () =>
    `<svg width="4em" height="1.72em" viewBox="0 0 400 172">${fitWordmark({ width: 400, height: 172 }, '#000')}</svg>`,
  didone: (name) => stacked(name, 0.35, 'didot', { space: 0.1 }),
  didoneTight: (name) => stacked(name, 0.2, 'didotBold', { space: -0.03 }, String),
  italic: (name) => stacked(name, 0.3, 'century', { space: -0.02 }, String),
  italicLower: (name) => stacked(name, 0.35, 'gelasio', { space: -0.03 }, lower),
  hairline: (name) => stacked(name, 0.5, 'lato', { space: 0.22, css: '-webkit-text-stroke:.012em' }),
  grotesk: (name) => stacked(name, 0.34, 'inter', { space: -0.055 }, lower),
  condensed: (name) =>
    stacked(name, 0.2, 'bebas', { space: 0.01, css: 'transform:scaleY(1.25);margin-block:.09em' }),
  avant: (name) => stacked(name, 0.32, 'avant', { space: -0.07 }, lower),
  avantCaps: (name) => stacked(name, 0.25, 'avantBook', { space: -0.03, css: '-webkit-text-stroke:.02em' }),
  bookman: (name) => stacked(name, 0.3, 'bookman', { space: -0.04 }, String),
  goudy: (name) => stacked(name, 0.35, 'goudy', { space: 0.06 }),
  extended: (name) =>
    box('transform:scaleX(1.4);margin-inline:20%', stacked(name, 0.22, 'workSans', { space: -0.01 })),
  sport: (name) => stacked(name, 0.16, 'interItalic', { space: -0.045 }),
  slab: (name) => stacked(name, 0.28, 'slab', { space: 0.02 }),
  script: (name) => stacked(name, 0.3, 'kaushan', {}, String),
  diner: (name) => stacked(name, 0.3, 'lobster', {}, String),
  signature: (name) => stacked(name, 0.25, 'dancing', {}, String),
  typewriter: (name) => stacked(name, 0.4, 'courier', { space: -0.04 }, (text) => `${lower(text)}.`),
  mono: (name) => stacked(name, 0.4, 'jetbrains', { space: -0.06 }, (text) => `[${lower(text)}]`),
  rounded: (name) =>
    stacked(name, 0.35, 'comfortaa', { space: -0.05, css: '-webkit-text-stroke:.03em' }, lower),

  /** White letters on a black block. */
  inverse: (name) =>
    box('background:#000;color:#fff;padding:.42em .5em', stacked(name, 0.25, 'league', { space: -0.01 })),
  inverseSerif: (name) =>
    box('background:#000;color:#fff;padding:.5em .6em', stacked(name, 0.3, 'didot', { space: 0.06 })),
  ruled: (name) =>
    box('border-block:.07em solid;padding:.42em .1em', stacked(name, 0.35, 'goudy', { space: 0.12 })),
  plate: (name) =>
    box(
      'border:.09em solid;border-radius:.24em;padding:.32em .42em',
      stacked(name, 0.2, 'narrow', { space: 0.03 }),
    ),
  oval: (name) =>
    box(
      'border:.06em solid;border-radius:50%;padding:.75em .85em',
      stacked(name, 0.25, 'century', { space: 0 }, String),
    ),
  /** Letters with a cut through them. */
  cut: (name) =>
    box(
      'position:relative',
      stacked(name, 0.2, 'league', { space: -0.01 }),
      box('position:absolute;inset:45% -1em auto;height:.075em;background:#fff'),
    ),
  lined: (name) =>
    stack(
      0.22,
      line('workSans', caps(name), { space: -0.02 }),
      box('align-self:stretch;height:.1em;background:#000'),
      box('align-self:stretch;height:.04em;background:#000;margin-top:-.1em'),
    ),

  roundel: (name) =>
    stack(
      0.32,
      box(
        'width:2em;height:2em;border-radius:50%;background:#000;color:#fff;display:grid;place-items:center',
        line('avant', initials(name), { size: initials(name).length > 1 ? 0.95 : 1.3, space: -0.04 }),
      ),
      line('figtree', caps(name), { size: 0.54, space: 0.08 }),
    ),
  monogram: (name) =>
    stack(
      0.34,
      line('didot', initials(name), { size: 1.75, space: -0.06 }),
      line('figtree', caps(name), { size: 0.5, space: 0.1 }),
    ),
  /** Two rows of letters in a square. */
  letters: (name) => {
    const text = caps(name);
    const half = Math.ceil(text.length / 2);
    return box(
      `display:grid;grid-template-columns:repeat(${half},1em);justify-items:center;gap:.3em 0`,
      ...text.split('').map((letter) => line('league', letter)),
    );
  },

  blocks: (name) => box('width:5em', ...splitLines(caps(name)).map((text) => justified('league', text))),
  tall: (name) => box('width:4em', ...getWords(caps(name)).map((text) => justified('bebas', text))),
  serifs: (name) => box('width:5em', ...splitLines(caps(name)).map((text) => justified('didotBold', text))),
  /** Two lines in different weights. */
  pair: (name) => {
    const [first, second] = splitInHalf(lower(name));
    return box(
      'display:flex;flex-direction:column;gap:.36em',
      line('interLight', first, { space: -0.04 }),
      line('inter', second, { space: -0.05 }),
    );
  },
  ampersand: (name) => {
    const [first = '', , second = ''] = getWords(name);
    return stack(
      0.2,
      line('figtree', caps(first), { size: 0.62, space: 0.16 }),
      line('didotItalic', '&amp;', { size: 1.5 }),
      line('figtree', caps(second), { size: 0.62, space: 0.16 }),
    );
  },
  joined: (name) => {
    const [first = '', , second = ''] = getWords(name);
    return row(
      0.12,
      line('goudy', first),
      line('didotItalic', '&amp;', { size: 1.25, css: 'margin-inline:.05em' }),
      line('goudy', second),
    );
  },
  numeral: (name) => {
    const [number = '', word = ''] = getWords(name);
    return stack(
      0.26,
      line('league', number, { size: 2.2, space: -0.05 }),
      line('inter', caps(word), { size: 0.55, space: 0.1 }),
    );
  },
  designer: (name) => {
    const [first = '', last = ''] = getWords(name);
    return stack(
      0.4,
      line('figtree', caps(first), { size: 0.5, space: 0.26 }),
      line('didot', caps(last), { space: 0.04 }),
    );
  },
  atelier: (name) => {
    const [first = '', last = ''] = getWords(name);
    return stack(
      0.28,
      line('didotItalic', lower(first), { size: 0.7 }),
      line('didotBold', caps(last), { space: 0.02 }),
    );
  },
} satisfies Record<string, (name: string) => string>;

export type LogoStyle = keyof typeof logoStyles;
