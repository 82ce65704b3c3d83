import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';

type Props = PropsWithChildren<{
  label: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** A small icon button. It takes up only the icon's own space in the layout, with a larger touch area. */
export function IconButton({ children, disabled, label, onPress, style }: Props) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={[styles.area, style]}
    >
      {children}
    </Pressable>
  );
}

const TOUCH_PADDING = 16;

const styles = StyleSheet.create({ area: { margin: -TOUCH_PADDING, padding: TOUCH_PADDING } });
