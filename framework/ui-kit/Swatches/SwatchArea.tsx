import type { PropsWithChildren } from 'react';
import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import type { SwatchProps } from './Swatch';

type Props = PropsWithChildren<{
  /** Half the way to the next one. */
  hitSlop: number;
  style: StyleProp<ViewStyle>;
  swatch: SwatchProps;
}>;

/** What is pressed to choose a swatch, whatever it shows. */
export function SwatchArea({ children, hitSlop, style, swatch }: Props) {
  const { disabled = false, name, onSelect, selected = false, value } = swatch;
  return (
    <TouchableOpacity
      accessibilityLabel={name ?? value}
      accessibilityRole="button"
      // A phone reads the one, a browser the other: its buttons can't be selected.
      accessibilityState={{ selected }}
      aria-pressed={selected}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={() => onSelect?.(swatch)}
      style={[disabled && FAINT, style]}
    >
      {children}
    </TouchableOpacity>
  );
}

const FAINT = { opacity: 0.3 };
