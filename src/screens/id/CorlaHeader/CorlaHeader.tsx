import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { BackButton } from '@/navigation/BackButton';
import { assetsImages } from '@/theme/images/assetsImages';

export const CORLA_HEADER_HEIGHT = 64;

type Props = {
  hideBack?: boolean;
  /** Renders the header in white, for dark backgrounds. */
  white?: boolean;
  /** Overlays the content instead of pushing it down. */
  overlay?: boolean;
  rightIcon?: ImageSourcePropType;
  handleRightIcon?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A plain header: a back button, the logo and an optional icon button. */
export function CorlaHeader({
  containerStyle,
  handleRightIcon,
  hideBack,
  overlay,
  rightIcon,
  white = false,
}: Props) {
  const { screenWidth } = useScreenDimensions();
  return (
    <View style={[styles.row, overlay && [styles.overlay, { width: screenWidth }], containerStyle]}>
      <View style={styles.side}>{!hideBack && <BackButton isOnDark={white} isSlim />}</View>
      <Image
        resizeMode="contain"
        source={white ? assetsImages.corlaWhiteLogo : assetsImages.logo}
        style={styles.logo}
      />
      <View style={[styles.side, styles.right]}>
        {rightIcon && (
          <Pressable
            accessibilityLabel={i18n.string(keys.accessibility.searchBtn)}
            accessibilityRole="button"
            disabled={!handleRightIcon}
            hitSlop={HIT_SLOP}
            onPress={handleRightIcon}
          >
            <Image source={rightIcon} style={styles.rightIcon} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: CORLA_HEADER_HEIGHT,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  overlay: { left: 0, position: 'absolute', top: 0, zIndex: 1 },
  side: { alignItems: 'flex-start', width: 40 },
  right: { alignItems: 'flex-end' },
  rightIcon: { height: 15, width: 15 },
  logo: { height: 31, width: 72 },
});
