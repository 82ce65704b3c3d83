import { palette } from '@framework/ui-kit/style/palette';
import { StyleSheet } from 'react-native';
import { padding } from '../style';

export const style = StyleSheet.create({
  container: {
    backgroundColor: palette.background,
    borderBottomColor: '#cdcdcd',
    borderBottomWidth: StyleSheet.hairlineWidth,
    justifyContent: 'center',
    minHeight: 44,
    padding: padding.base,
  },
  rowInner: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  buttonText: { color: palette.onBackground, flex: 1, fontSize: 15, fontWeight: '500', marginLeft: 10 },
});
