import { Pressable } from '@platform/controls/pressable';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SwatchProps } from './Swatch';

type Props = PropsWithChildren<{
  /** Half the distance to the next swatch. */
  hitSlop: number;
  style: StyleProp<ViewStyle>;
  swatch: SwatchProps;
}>;

/** The pressable area of a swatch. */
export function SwatchArea({ children, hitSlop, style, swatch }: Props) {
  const { disabled = false, name, onSelect, selected = false, value } = swatch;
  return (
    <Pressable
      accessibilityLabel={name ?? value}
      accessibilityRole="button"
      aria-selected={selected}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={() => onSelect?.(swatch)}
      style={[disabled && DISABLED, style]}
    >
      {children}
    </Pressable>
  );
}

const DISABLED = { opacity: 0.3 };
