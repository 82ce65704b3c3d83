import { StyleSheet } from 'react-native';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { HIT_SLOP } from '@/core/constants';
import { ToggleOff, ToggleOn } from './Toggles';

type Props = {
  value: boolean;
  /** Called with the new value. The switch moves only when the caller changes `value`. */
  onValueChange: (value: boolean) => void;
  /** The track's color while the switch is on. */
  color?: string;
  disabled?: boolean;
  /** The switch's name for screen readers. */
  label?: string;
};

/** An ordinary on/off switch. */
export function AssetSwitch({ color, disabled = false, label, onValueChange, value }: Props) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="switch"
      activeOpacity={0.8}
      aria-checked={value}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={() => onValueChange(!value)}
      style={disabled && styles.disabled}
    >
      {value ? <ToggleOn color={color} /> : <ToggleOff />}
    </Pressable>
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } });
