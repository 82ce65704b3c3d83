import { darken } from '@framework/ui-kit/style/shade';

/** Lightens "#rrggbb" or "rgb(r, g, b)" by a percentage. "transparent" stays unchanged. */
export const lighten = (color: string, amount: number): string => darken(color, -amount);
