import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path, Rect, Svg } from 'react-native-svg';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';

type Props = {
  value: boolean;
  /** Called with the new value. The switch moves only when the caller changes `value`. */
  onValueChange: (value: boolean) => void;
  /** The track's color while the switch is on. */
  color?: string;
  /** The switch's name for screen readers. */
  label: string;
};

/** The first two letters of the retailer's wordmark, on the knob. */
const EMBLEM =
  'M190-112A128 128 0 1 0 190 112V40A74 74 0 1 1 190-40ZM206 0a128 128 0 1 0 256 0a128 128 0 1 0-256 0Z';

/** An ordinary on/off switch. */
export function AssetSwitch({ color = '#D8D0C2', label, onValueChange, value }: Props) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="switch"
      activeOpacity={0.8}
      aria-checked={value}
      hitSlop={HIT_SLOP}
      onPress={() => onValueChange(!value)}
    >
      <Svg fill="none" height={28} viewBox="0 0 64 28" width={64}>
        <Rect fill={value ? color : '#3C3C43'} height={28} opacity={value ? 1 : 0.3} rx={14} width={64} />
        <Rect fill="#FFFFFF" height={24} rx={12} width={39} x={value ? 23 : 2} y={2} />
        {value && <Path d={EMBLEM} fill={color} transform="translate(30.5 14) scale(.052)" />}
      </Svg>
    </Pressable>
  );
}

/** A switch with its label. The children, such as the terms that the shopper agrees to, are visible while it is on. */
export function FormSwitch({ children, ...props }: PropsWithChildren<Props>) {
  const isOpen = props.value && Boolean(children);
  return (
    <View style={[styles.row, isOpen && styles.openRow]}>
      <AssetSwitch {...props} />
      <View style={styles.content}>
        <Text type="proxima-regular-xs">{props.label}</Text>
        {isOpen && children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  openRow: { alignItems: 'flex-start' },
  content: { flex: 1, gap: 16 },
});
