import { color, palette, types } from '@framework/ui-kit/style/palette';
import { StyleSheet } from 'react-native';

export const style = StyleSheet.create({
  container: { padding: 15 },
  topSection: { alignItems: 'center', flexDirection: 'row' },
  leftSection: { alignItems: 'flex-start', flex: 1 },
  rightSection: { alignItems: 'flex-end', width: 100 },
  twoIconsContainer: { flexDirection: 'row', justifyContent: 'space-between', marginLeft: 10, width: 80 },
  twoIconsContainerVertical: {
    alignItems: 'center',
    height: 75,
    justifyContent: 'space-between',
    marginLeft: 10,
  },
  twoIconsContainerVerticalTall: { height: 90 },
  storeImage: { height: 80, marginRight: 10, width: 80 },
  storeDetailContainer: { alignSelf: 'stretch', gap: 2 },
  locationName: { color: palette.onBackground, fontSize: 15, fontWeight: 'bold' },
  icon: { height: 30, width: 30 },
  distance: { ...types.caption, color: color.gray, marginTop: 5 },
  navIconContainer: { alignItems: 'center' },
  phoneIconContainer: { alignItems: 'center' },
  // The button grows when its title needs a second line.
  linkButton: { height: 'auto', minHeight: 25, paddingHorizontal: 0, width: 130 },
  linkButtonText: { fontSize: 14, textAlign: 'left', textDecorationLine: 'underline' },
  link: { color: 'blue' },
  bottomSection: { marginTop: 15 },
});
