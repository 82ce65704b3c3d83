import { Image, StyleSheet } from 'react-native';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { assetsImages } from '@/theme/images/assetsImages';

/** The way back, at the left of a header. */
export function BackButton({ isDark }: { isDark: boolean }) {
  const { pop } = useNavigator();
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.goBackBtn)}
      accessibilityRole="button"
      onPress={pop}
      style={styles.area}
    >
      <Image source={isDark ? assetsImages.arrowLeftWhite : assetsImages.arrowLeft} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ area: { padding: 20 }, arrow: { height: 12, width: 15 } });
