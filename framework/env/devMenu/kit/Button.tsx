import { Pressable } from '@platform/controls/pressable';
import type { PressableProps } from '@platform/controls/pressable.types';
import { StyleSheet } from 'react-native';
import { Text } from './Text';
import { palette } from './theme';

const TEXT_TYPES = {
  primary: 'buttonPrimary',
  primaryDisabled: 'buttonPrimaryDisabled',
  secondary: 'buttonSecondary',
} as const;

type Props = PressableProps & {
  label: string;
  type?: keyof typeof TEXT_TYPES;
  size?: 'large' | 'small';
};

export const Button = ({ label, style, type = 'primary', size = 'large', ...props }: Props) => (
  <Pressable accessibilityRole="button" {...props} style={[styles.base, styles[type], styles[size], style]}>
    <Text type={TEXT_TYPES[type]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  base: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 100 },
  primary: { backgroundColor: palette.brandBg, borderColor: palette.brandBg },
  primaryDisabled: { backgroundColor: palette.brandBgWeakest, borderColor: palette.brandBgWeakest },
  secondary: { backgroundColor: palette.neutralBg, borderColor: palette.neutralBorder },
  large: { paddingVertical: 12, paddingHorizontal: 20 },
  small: { paddingVertical: 6, paddingHorizontal: 14 },
});
