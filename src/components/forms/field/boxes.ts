import type { Palette } from '@/theme/palettes';

/** A wider border takes from the padding, so that the content stays in its place. */
const getEdge = (borderWidth: number) => ({ borderWidth, paddingHorizontal: 20 - borderWidth });

/** The styles of a field's box: plain, with the focus, and with a fault. */
export const getBoxes = ({ bordersInactive, systemBackgroundPrimary, textError }: Palette) => ({
  box: {
    ...getEdge(1),
    backgroundColor: systemBackgroundPrimary,
    borderColor: bordersInactive,
    height: 55,
  },
  thickBox: getEdge(2),
  faulty: { borderColor: textError },
});
