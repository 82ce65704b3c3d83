import { StyleSheet } from 'react-native';

const row = {
  alignItems: 'center',
  flexBasis: 'auto',
  flexDirection: 'row',
  flexGrow: 1,
  flexShrink: 1,
  justifyContent: 'center',
} as const;

export const style = StyleSheet.create({
  container: { alignItems: 'center', borderRadius: 3, justifyContent: 'center', paddingHorizontal: 10 },
  // Stretches the content in browsers, too. On phones, `flexGrow` would also stretch it vertically.
  buttonInner: { ...row, alignSelf: 'stretch', flexGrow: 0 },
  buttonView: row,
  full: { flexBasis: 'auto', flexGrow: 1, flexShrink: 1, width: '100%' },
  icon: { marginRight: 5 },
  text: { textAlign: 'center' },
});

/** Minimum heights: a title with two lines or a large font needs more. */
export const stylesSize = StyleSheet.create({
  small: { minHeight: 28 },
  medium: { minHeight: 38 },
  large: { minHeight: 48 },
});

export const stylesTextSize = StyleSheet.create({
  small: { fontSize: 12 },
  medium: { fontSize: 14 },
  large: { fontSize: 18 },
});
