import { getBoxStyles } from '@/components/forms/field/boxStyles';
import { fonts } from '@/theme/fonts';
import { createStyles } from '@/theme/styles';

/** Extra touch area above the text of an underlined field. */
const TOUCH_PADDING = 20;

export const TextInputStyles = createStyles((palette) => {
  const text = { fontFamily: fonts.primary, fontSize: 12, letterSpacing: 0.5 };
  return {
    container: { marginBottom: 30, width: '100%' },
    // The border shows the focus, so the browser's outline is off.
    input: { ...text, color: palette.textPrimary, outlineStyle: 'solid', outlineWidth: 0 },
    placeholder: { ...text, color: palette.textInactive, flexShrink: 1 },
    placeholderRow: { alignItems: 'center', flexDirection: 'row', position: 'absolute' },
    errorText: { color: palette.textError },
    primaryText: { color: palette.textPrimary },

    ...getBoxStyles(palette),
    boxPlaceholder: { bottom: 0, left: 20, right: 20, top: 0 },
    boxErrorIcon: { height: 11, marginRight: 5, marginTop: 2, width: 12 },

    underline: {
      borderBottomWidth: 1,
      borderColor: palette.bordersPrimary,
      marginTop: -TOUCH_PADDING,
      // A minimum, since a phone's larger text needs more.
      minHeight: 23 + TOUCH_PADDING,
      paddingBottom: 7,
      paddingHorizontal: 0,
      paddingTop: TOUCH_PADDING,
    },
    underlinePlaceholder: { left: 0, minHeight: 14, opacity: 0.5, right: 0, top: 0 },
    underlineErrorPlaceholder: { opacity: 1 },
    underlineErrorIcon: { marginRight: 8 },
  };
});
