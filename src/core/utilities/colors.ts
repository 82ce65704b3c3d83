/* Color calculations for hexadecimal colors from services, such as a tier's color. */

type Channels = [red: number, green: number, blue: number];

const parseChannels = (hex: string): Channels => [
  Number.parseInt(hex.slice(1, 3), 16),
  Number.parseInt(hex.slice(3, 5), 16),
  Number.parseInt(hex.slice(5, 7), 16),
];

const isValidColor = (channels: Channels): boolean => !channels.some(Number.isNaN);

const toHex = (channels: number[]): string =>
  `#${channels.map((channel) => Math.round(channel).toString(16).padStart(2, '0')).join('')}`;

const clampToFraction = (factor: number): number => Math.min(Math.max(factor, 0), 1);

type HSL = [hue: number, saturation: number, lightness: number];

function toHSL([red, green, blue]: Channels): HSL {
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const delta = max - min;
  const lightness = (max + min) / 2 / 255;
  if (delta === 0) return [0, 0, lightness];
  let sector = (red - green) / delta + 4;
  if (red === max) sector = ((green - blue) / delta) % 6;
  else if (green === max) sector = (blue - red) / delta + 2;
  const hue = Math.round(sector * 60 + (sector < 0 ? 360 : 0));
  return [hue, delta / 255 / (1 - Math.abs(2 * lightness - 1)), lightness];
}

function fromHSL([hue, saturation, lightness]: HSL): number[] {
  const chroma = (1 - Math.abs(2 * lightness - 1)) * saturation;
  const sector = hue / 60;
  const middle = chroma * (1 - Math.abs((sector % 2) - 1));
  const sectors: Channels[] = [
    [chroma, middle, 0],
    [middle, chroma, 0],
    [0, chroma, middle],
    [0, middle, chroma],
    [middle, 0, chroma],
  ];
  const channels = sectors[Math.floor(sector)] ?? [chroma, 0, middle];
  return channels.map((channel) => (channel + lightness - chroma / 2) * 255);
}

export function hexColorToRGBA(hex: string, alpha: number): string {
  return `rgba(${[...parseChannels(hex), alpha].join(', ')})`;
}

/** Subtracts an amount from every channel. Returns undefined if a channel is 0 or invalid. */
export function darkenColor(hex: string, amount: number): string | undefined {
  const channels = parseChannels(hex);
  if (!channels.every(Boolean)) return undefined;
  return `rgb(${channels.map((channel) => Math.max(channel - amount, 0)).join(', ')})`;
}

/** Moves every channel towards white by this fraction. */
export function whitenColor(hex: string, factor: number): string | undefined {
  const channels = parseChannels(hex);
  if (!isValidColor(channels)) return undefined;
  return toHex(channels.map((channel) => channel + (255 - channel) * clampToFraction(factor)));
}

/** Increases a color's saturation, and its lightness a little. Grays stay gray. */
export function brightenColor(hex: string, factor: number): string | undefined {
  const channels = parseChannels(hex);
  if (!isValidColor(channels)) return undefined;
  const fraction = clampToFraction(factor);
  const [hue, saturation, lightness] = toHSL(channels);
  const saturationFraction = saturation <= 0.05 ? 0 : fraction;
  return toHex(
    fromHSL([
      hue,
      Math.min(saturation + (1 - saturation) * saturationFraction, 1),
      Math.min(lightness + (1 - lightness) * fraction * 0.35, 1),
    ]),
  );
}

/** Returns the relative luminance of a color, from 0 for black to 1 for white. */
function getLuminance(channels: Channels): number {
  const [red = 0, green = 0, blue = 0] = channels.map((channel) => {
    const fraction = channel / 255;
    return fraction <= 0.03928 ? fraction / 12.92 : ((fraction + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function getContrast(text: string, background: string): number {
  const [darker = 0, lighter = 0] = [text, background]
    .map(parseChannels)
    .map(getLuminance)
    .sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

const MIN_CONTRAST = 3;
/** The minimum contrast of small text. */
const CLEAR_CONTRAST = 4.5;

/** Returns whether text of this color is legible on this background. */
export const isLegible = (text: string, background: string): boolean =>
  getContrast(text, background) >= MIN_CONTRAST;

const isClearlyLegible = (text: string, background: string): boolean =>
  getContrast(text, background) >= CLEAR_CONTRAST;

const STEP = 0.1;

/** Returns the color, lightened or darkened until it is legible on the background. */
export function makeLegible(color: string, background: string): string {
  const channels = parseChannels(color);
  if (!isValidColor(channels)) return color;
  const target = isClearlyLegible('#FFFFFF', background) ? 255 : 0;
  for (let fraction = 0; fraction < 1; fraction += STEP) {
    const candidate = toHex(channels.map((channel) => channel + (target - channel) * fraction));
    if (isClearlyLegible(candidate, background)) return candidate;
  }
  return color;
}
