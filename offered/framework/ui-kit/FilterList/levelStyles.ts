import { palette } from '@framework/ui-kit/style/palette';
import { border } from '@offered/framework/ui-kit/border';
import { StyleSheet } from 'react-native';

/** Styles for both levels of the filter list: a header with a centered title, and a list that fills the rest. */
export const levelStyles = StyleSheet.create({
  level: { flex: 1 },
  header: {
    alignItems: 'center',
    borderBottomColor: border.color,
    borderBottomWidth: border.width,
    flexDirection: 'row',
    minHeight: 50,
  },
  side: { alignItems: 'flex-start', flexBasis: 0, flexGrow: 1, minWidth: 50 },
  title: { color: palette.onBackground, flexShrink: 1, fontSize: 16, textAlign: 'center' },
  /** Space to scroll the last row out from under the apply button. */
  footer: { height: 100 },
});

/** The colors of buttons that look like the surrounding text. */
export const textPalette = { primary: palette.onBackground };
