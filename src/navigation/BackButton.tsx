import { Image, StyleSheet } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { assetsImages } from '@/theme/images/assetsImages';

type Props = {
  isOnDark: boolean;
  /** Removes the padding from the layout, but not from the touch area. */
  isSlim?: boolean;
};

/** The back arrow at the left of a header. */
export function BackButton({ isOnDark, isSlim }: Props) {
  const { pop } = useNavigator();
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.goBackBtn)}
      accessibilityRole="button"
      onPress={pop}
      style={[styles.area, isSlim && styles.slim]}
    >
      <Image source={isOnDark ? assetsImages.arrowLeftWhite : assetsImages.arrowLeft} style={styles.arrow} />
    </Pressable>
  );
}

const TOUCH_PADDING = 20;

const styles = StyleSheet.create({
  area: { padding: TOUCH_PADDING },
  slim: { margin: -TOUCH_PADDING },
  arrow: { height: 12, width: 15 },
});
