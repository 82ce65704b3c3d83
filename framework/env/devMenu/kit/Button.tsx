import { Pressable } from '@platform/controls/pressable';
import type { PressableProps } from '@platform/controls/pressable.types';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from './Text';
import { palette } from './theme';

const TEXT_TYPES = {
  primary: 'buttonPrimary',
  primaryDisabled: 'buttonPrimaryDisabled',
  secondary: 'buttonSecondary',
} as const;

type Props = PressableProps & {
  children: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  type?: keyof typeof TEXT_TYPES;
  size?: 'large' | 'small';
};

export function Button({ children, style, textStyle, type = 'primary', size = 'large', ...props }: Props) {
  return (
    <Pressable accessibilityRole="button" {...props} style={[styles.base, styles[type], styles[size], style]}>
      {typeof children === 'string' ? (
        <Text type={TEXT_TYPES[type]} style={textStyle}>
          {children}
        </Text>
      ) : (
        children
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  base: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 100 },
  primary: { backgroundColor: palette.brandBg, borderColor: palette.brandBg },
  primaryDisabled: { backgroundColor: palette.brandBgWeakest, borderColor: palette.brandBgWeakest },
  secondary: { backgroundColor: palette.neutralBg, borderColor: palette.neutralBorder },
  large: { paddingVertical: 12, paddingHorizontal: 20 },
  small: { paddingVertical: 6, paddingHorizontal: 14 },
});
