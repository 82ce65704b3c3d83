import type { Palette } from '@/theme/palettes';

/** What is in the box stays in its place when the border gets wider. */
const getEdge = (borderWidth: number) => ({ borderWidth, paddingHorizontal: 20 - borderWidth });

/** The box of a field: plain, and with the focus or a fault. */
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
