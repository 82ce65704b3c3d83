import { Image, StyleSheet, View } from 'react-native';
import { Gap } from '@/components/ui/Gap';
import { BackButton } from '@/navigation/BackButton';
import { assetsImages } from '@/theme/images/assetsImages';
import { useTheme } from '@/theme/ThemeProvider';

/** A header with the back button and the retailer's logo, for drawings and error pages. */
export function DrawingLaunchedHeader() {
  const isDark = useTheme() === 'dark';
  return (
    <View style={styles.bar}>
      <BackButton isOnDark={isDark} isSlim />
      <Image source={isDark ? assetsImages.corlaWhiteLogo : assetsImages.logo} />
      {/* As wide as the arrow, to center the logo. */}
      <Gap width={15} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 64,
    justifyContent: 'space-between',
    marginHorizontal: 26,
    marginTop: 8,
  },
});
