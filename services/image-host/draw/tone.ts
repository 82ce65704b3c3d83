/** Splits a color such as "#1f2022" into its three channels. */
const channels = (color: string): number[] =>
  [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));

export function mix(from: string, to: string, share: number): string {
  const target = channels(to);
  const mixed = channels(from).map((value, index) =>
    Math.round(value + ((target[index] ?? 0) - value) * share),
  );
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** Returns a color's perceived brightness, from 0 for black to 1 for white. */
export function lightness(color: string): number {
  const [red = 0, green = 0, blue = 0] = channels(color);
  return (red * 0.3 + green * 0.59 + blue * 0.11) / 255;
}

/** Shadows are bluish and lights are yellowish, as in daylight. */
export const darken = (color: string, share: number) => mix(color, '#14121c', share);
export const lighten = (color: string, share: number) => mix(color, '#fffdf8', share);

/** The color of a seam or an edge: darker on light cloth, lighter on dark cloth. */
export const edgeColor = (color: string, strength = 0.3) =>
  lightness(color) < 0.24 ? lighten(color, strength * 0.62) : darken(color, strength);
