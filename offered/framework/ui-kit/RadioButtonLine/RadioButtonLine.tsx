import { palette } from '@framework/ui-kit/style/palette';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Circle, Svg } from 'react-native-svg';

type Props = {
  text?: string;
  active?: boolean;
  /** Rendered beside the radio button. */
  label?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  /** The line's opacity while it is pressed. */
  activeOpacity?: number;
  styleContainer?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  styleTextActive?: StyleProp<TextStyle>;
};

/** One of several options, with a radio button at its end. */
export const RadioButtonLine = ({
  active = false,
  activeOpacity = 0,
  disabled = false,
  label,
  onPress,
  styleContainer,
  styleText,
  styleTextActive,
  text,
}: Props) => (
  <Pressable
    accessibilityRole="radio"
    activeOpacity={activeOpacity}
    aria-checked={active}
    disabled={disabled}
    onPress={() => onPress?.()}
    style={[styles.row, styleContainer]}
  >
    <Text style={[styles.text, styleText, active && styleTextActive]}>{text}</Text>
    {label}
    <Svg height={30} style={styles.ring} viewBox="-15 -15 30 30" width={30}>
      <Circle fill={palette.background} r={14.25} stroke={palette.secondary} strokeWidth={1.5} />
      {active && <Circle fill={palette.secondary} r={6.5} />}
    </Svg>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: palette.secondary,
    borderBottomWidth: 1,
    flexDirection: 'row',
    paddingVertical: 10,
  },
  text: {
    color: palette.secondary,
    flex: 1,
    fontSize: 15,
    letterSpacing: 0.5,
    lineHeight: 30,
    textTransform: 'capitalize',
  },
  ring: { marginLeft: 15 },
});
