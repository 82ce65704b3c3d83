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
  // Makes the content as wide in a browser as it is on a phone.
  buttonInner: { ...row, alignSelf: 'stretch' },
  buttonView: row,
  full: { flexBasis: 'auto', flexGrow: 1, flexShrink: 1, width: '100%' },
  icon: { marginRight: 5 },
  text: { textAlign: 'center' },
});

export const stylesSize = StyleSheet.create({
  small: { height: 28 },
  medium: { height: 38 },
  large: { height: 48 },
});

export const stylesTextSize = StyleSheet.create({
  small: { fontSize: 12 },
  medium: { fontSize: 14 },
  large: { fontSize: 18 },
});
