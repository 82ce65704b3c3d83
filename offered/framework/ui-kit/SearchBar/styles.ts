import { palette, types } from '@framework/ui-kit/style/palette';
import { StyleSheet } from 'react-native';

const PRESS_AREA = 44;
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

export const style = StyleSheet.create({
  container: {},
  searchBarContainer: { alignItems: 'center', flexDirection: 'row' },
  inputContainer: {
    alignItems: 'center',
    borderColor: '#333',
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
  },
  input: {
    color: palette.onBackground,
    flex: 1,
    fontSize: 14,
    height: PRESS_AREA,
    // Browsers set a default width and border for text fields.
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: 8,
    paddingVertical: 0,
  },
  searchIcon: { height: 25, marginLeft: 4, opacity: 0.2, width: 30 },
  searchIconFocused: { opacity: 1 },
  clearIconWrapper: { ...centered, bottom: 0, position: 'absolute', right: 0, top: 0, width: PRESS_AREA },
  rightButton: { ...centered, minHeight: PRESS_AREA },
  locateButton: { ...centered, height: PRESS_AREA, width: PRESS_AREA },
  locateIcon: { height: 25, width: 25 },
});

/** Styles that are not part of the style sheet exported to other packages. */
export const innerStyles = StyleSheet.create({
  field: { flex: 1, flexDirection: 'row' },
  /** Ends the text before the clear button. */
  clearable: { paddingRight: PRESS_AREA },
  clearIcon: { height: 25, width: 25 },
  action: { ...centered, minHeight: PRESS_AREA, minWidth: PRESS_AREA },
  cancelBox: { overflow: 'hidden' },
  cancelTitle: { ...types.small, color: palette.onBackground },
});
