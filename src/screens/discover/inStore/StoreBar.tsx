import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { BOTTOM_SHEET_GAP } from '@/core/store/zoneInfo';
import { i18n, keys } from '@/i18n/i18n';

type Props = {
  name?: string;
  isOpen: boolean;
  onPress: () => void;
  /** The position of the sheet: 0 when it is closed at the bottom of the screen, 1 when it is open. */
  position: SharedValue<number>;
};

/**
 * The top of a store's sheet, which opens and closes it. While the sheet opens, a close icon replaces the store's name.
 */
export function StoreBar({ isOpen, name, onPress, position }: Props) {
  const nameStyle = useAnimatedStyle(() => ({
    opacity: 1 - position.get(),
    transform: [{ scale: 1 - 0.05 * position.get() }],
  }));
  const closeIconStyle = useAnimatedStyle(() => ({
    opacity: position.get(),
    transform: [{ scale: 0.95 + 0.05 * position.get() }],
  }));
  return (
    <Pressable
      accessibilityLabel={isOpen ? i18n.string(keys.accessibility.closeBtn) : name}
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.bar}
    >
      <Animated.View style={[styles.name, nameStyle]}>
        <Text adjustsFontSizeToFit letterSpacing={3} numberOfLines={2} textAlign="center" type="proxima-xs">
          {name}
        </Text>
      </Animated.View>
      <Animated.View style={[styles.cross, closeIconStyle]}>
        <CloseIcon />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', height: BOTTOM_SHEET_GAP, justifyContent: 'center' },
  name: { paddingHorizontal: 48 },
  cross: { position: 'absolute', right: 20 },
});
