import { createPen } from '@services/image-host/draw/pen';
import { drawAppearance, type Placement } from '@services/image-host/productAppearance';
import type { ShapeName } from '@services/image-host/shapes/shapes';
import { colors } from './colors';
import type { SvgImage } from './files';

export const paints = {
  ink: { main: '#2B282D', second: '#3F3B41', accent: '#E7E2DA' },
  bone: { main: '#EFEAE0', second: '#F7F4EE', accent: '#B5AD9F' },
  ember: { main: colors.ember, second: '#F5F1E9', accent: '#2B282D' },
  clay: { main: '#C2A284', second: '#EADFCE', accent: '#6B5442' },
  sage: { main: '#8A9884', second: '#DDE0D4', accent: '#3F4A3E' },
  sky: { main: '#9DB3C4', second: '#EDF1F2', accent: '#31455A' },
  denim: { main: '#4C6480', second: '#6F87A2', accent: '#D9A55B' },
  rose: { main: '#D8A79C', second: '#F3E4DE', accent: '#7A4238' },
} as const;

/** A product in a scene, with its center and its size in layout points. */
export type SceneProduct = { shape: ShapeName; paint: keyof typeof paints } & Placement;

type Stage = { width: number; height: number; backdrop?: string; overlay?: string };

/** Draws products on a background, with further shapes over them. */
export async function scene(
  { width, height, backdrop = '', overlay = '' }: Stage,
  products: readonly SceneProduct[],
): Promise<SvgImage> {
  const pen = createPen();
  const drawnProducts = await Promise.all(
    products.map(({ shape, paint, ...position }) =>
      drawAppearance(pen, { shape, paint: paints[paint], print: 'plain' }, position),
    ),
  );
  return {
    width,
    height,
    content: `<defs>${pen.definitions()}</defs>${backdrop}${drawnProducts.join('')}${overlay}`,
  };
}
