import { Image, StyleSheet, View } from 'react-native';
import { Gap } from '@/components/ui/Gap/Gap';
import { IconButton } from '@/components/ui/IconButton/IconButton';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { assetsImages } from '@/theme/images/assetsImages';
import { useTheme } from '@/theme/ThemeProvider';

const ARROW = { height: 12, width: 15 };

/** The way back and the retailer's logo, over a drawing and over pages that cannot be shown. */
export function DrawingLaunchedHeader() {
  const { pop } = useNavigator();
  const isDark = useTheme() === 'dark';
  return (
    <View style={styles.bar}>
      <IconButton label={i18n.string(keys.accessibility.goBackBtn)} onPress={() => pop()}>
        <Image source={isDark ? assetsImages.arrowLeftWhite : assetsImages.arrowLeft} style={ARROW} />
      </IconButton>
      <Image source={isDark ? assetsImages.corlaWhiteLogo : assetsImages.logo} />
      <Gap {...ARROW} />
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
