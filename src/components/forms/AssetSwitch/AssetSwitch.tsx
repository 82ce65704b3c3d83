import { Pressable } from '@/components/ui/Pressable/Pressable';
import { HIT_SLOP } from '@/core/constants';
import { ToggleOff, ToggleOn } from './Toggles';

type Props = {
  value: boolean;
  /** Called with the new value. The switch moves only when the caller changes `value`. */
  onValueChange: (value: boolean) => void;
  /** The track's color while the switch is on. */
  color?: string;
  /** The switch's name for screen readers. */
  label?: string;
};

/** An ordinary on/off switch. */
export function AssetSwitch({ color, label, onValueChange, value }: Props) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="switch"
      activeOpacity={0.8}
      aria-checked={value}
      hitSlop={HIT_SLOP}
      onPress={() => onValueChange(!value)}
    >
      {value ? <ToggleOn color={color} /> : <ToggleOff />}
    </Pressable>
  );
}
