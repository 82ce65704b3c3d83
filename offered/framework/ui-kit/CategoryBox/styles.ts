import { palette } from '@framework/ui-kit/style/palette';
import { StyleSheet } from 'react-native';
import { padding } from '../style';

export const style = StyleSheet.create({
  boxOuter: { backgroundColor: palette.background, padding: padding.base },
  // The images in a row start at the same height, even if their titles differ in length.
  boxInner: { alignItems: 'center', gap: padding.narrow, justifyContent: 'center', minHeight: 24 },
  boxText: { color: palette.onBackground, fontSize: 15, fontWeight: '500', textAlign: 'center' },
});
