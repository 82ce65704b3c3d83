import { Pressable } from '@platform/controls/pressable';
import type { PressableProps } from '@platform/controls/pressable.types';
import { Text } from '@platform/media/text';
import { Image, type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { images } from './images/images';
import { color, palette, types } from './style/palette';

export type SelectableRowProps = Omit<PressableProps, 'children'> & {
  title?: string;
  selected?: boolean;
  /** Shows a radio button instead of a check mark. */
  radioButton?: boolean;
  textStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  /** The style of the check mark. */
  markerIconStyle?: StyleProp<ImageStyle>;
};

/** A row that can be selected, for lists of choices. */
export function SelectableRow({
  markerIconStyle,
  radioButton = false,
  selected = false,
  selectedTextStyle,
  style,
  textStyle,
  title,
  ...pressable
}: SelectableRowProps) {
  const tint = StyleSheet.flatten([styles.text, textStyle, selected && selectedTextStyle]).color;
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole={radioButton ? 'radio' : 'checkbox'}
      aria-checked={selected}
      style={[styles.row, style]}
      {...pressable}
    >
      <Text style={[styles.text, textStyle, selected && [styles.selectedText, selectedTextStyle]]}>
        {title}
      </Text>
      {radioButton && (
        <View style={[styles.ring, selected && styles.selectedRing, { borderColor: tint }]}>
          {selected && <View style={[styles.dot, { backgroundColor: tint }]} />}
        </View>
      )}
      {selected && !radioButton && (
        <Image source={images.check} style={[styles.check, markerIconStyle]} tintColor={tint} />
      )}
    </Pressable>
  );
}

const RING = 30;
const DOT = 13;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: color.lightGray,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 15,
    paddingVertical: 8,
  },
  text: { ...types.small, color: palette.onBackground, flexGrow: 1, flexShrink: 1 },
  selectedText: { fontWeight: '600' },
  check: { height: 16, width: 16 },
  ring: {
    alignItems: 'center',
    borderRadius: RING / 2,
    borderWidth: 1,
    height: RING,
    justifyContent: 'center',
    width: RING,
  },
  selectedRing: { borderWidth: 1.5 },
  dot: { borderRadius: DOT / 2, height: DOT, width: DOT },
});
