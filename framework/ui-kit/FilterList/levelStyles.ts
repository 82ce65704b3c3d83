import { border, palette } from '@framework/ui-kit/style/palette';
import { StyleSheet } from 'react-native';

/** What both levels have: a title in the middle of a header, and a list that fills the rest. */
export const levelStyles = StyleSheet.create({
  level: { flex: 1 },
  header: {
    alignItems: 'center',
    borderBottomColor: border.color,
    borderBottomWidth: border.width,
    flexDirection: 'row',
    height: 50,
  },
  side: { alignItems: 'flex-start', flexBasis: 0, flexGrow: 1, minWidth: 50 },
  title: { color: palette.onBackground, flexShrink: 1, fontSize: 16, textAlign: 'center' },
  /** Lets the last row be scrolled out from under the apply button. */
  footer: { height: 100 },
});

/** Of buttons that look like the texts around them. */
export const textPalette = { primary: palette.onBackground };
