/** Lightens a color channel, or darkens it if the fraction is negative. */
function shadeChannel(channel: number, fraction: number): number {
  const target = fraction < 0 ? 0 : 255;
  return channel + Math.round((target - channel) * Math.abs(fraction));
}

export function shadeHexColor(color: string, fraction: number): string {
  const number = Number.parseInt(color.slice(1), 16) || 0;
  const [red = 0, green = 0, blue = 0] = [number >> 16, (number >> 8) & 255, number & 255].map((channel) =>
    shadeChannel(channel, fraction),
  );
  return `#${(red * 0x10000 + green * 0x100 + blue).toString(16).padStart(6, '0')}`;
}

/** Returns the color without spaces and without its alpha value. */
export function shadeRGBColor(color: string, fraction: number): string {
  const [red = '0', green = '0', blue = '0'] = color.slice('rgb('.length).split(',');
  const channels = [red, green, blue].map((channel) => shadeChannel(Number.parseInt(channel, 10), fraction));
  return `rgb(${channels.join(',')})`;
}

export const shade = (color: string, fraction: number): string =>
  color.length > '#rrggbb'.length ? shadeRGBColor(color, fraction) : shadeHexColor(color, fraction);

const shadeVisible = (color: string, fraction: number): string =>
  color === 'transparent' ? color : shade(color, fraction);

/** Darkens "#rrggbb" or "rgb(r, g, b)" by a percentage. "transparent" stays unchanged. */
export const darken = (color: string, amount: number): string => shadeVisible(color, -amount / 100);
