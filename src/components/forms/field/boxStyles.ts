import type { Palette } from '@/theme/palettes';

/** A wider border reduces the padding, so that the content doesn't move. */
const getBorder = (borderWidth: number) => ({ borderWidth, paddingHorizontal: 20 - borderWidth });

/** Returns the styles of a field's box: normal, focused, and with an error. */
export const getBoxStyles = ({ bordersInactive, systemBackgroundPrimary, textError }: Palette) => ({
  box: {
    ...getBorder(1),
    backgroundColor: systemBackgroundPrimary,
    borderColor: bordersInactive,
    height: 55,
  },
  thickBox: getBorder(2),
  invalid: { borderColor: textError },
});
