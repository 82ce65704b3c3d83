import { measureSize } from '@platform/layout/measureSize';
import { useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import type { ProductOptionValue } from '@/records/shop/CorlaProduct';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  /** The option's name, as a hint for screen readers: two options can have the same values. */
  name: string;
  sizes: readonly ProductOptionValue[];
  selected?: string;
  onSelect: (value: string) => void;
  /** The unit, appended to each size. */
  unit?: string;
};

const GAP = 12;
const LABEL_PADDING = 48;
const HORIZONTAL_PADDING = 40;
const HEIGHT = 36;

/** Returns the width of equal buttons, as many per row as the widest label allows. */
function getButtonWidth(rowWidth: number, labelWidth: number): number {
  const columns = Math.max(1, Math.floor(rowWidth / (labelWidth + LABEL_PADDING)));
  return (rowWidth - (columns - 1) * GAP) / columns;
}

export function SizeButtons({ name, sizes, selected, onSelect, unit }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const column = useRef<View>(null);
  const [labelWidth, setLabelWidth] = useState(0);
  // Measures before the first paint, since the buttons would otherwise move.
  useLayoutEffect(() => {
    if (column.current) measureSize(column.current, setLabelWidth);
  }, []);
  const width = getButtonWidth(screenWidth - HORIZONTAL_PADDING, labelWidth);
  return (
    <View style={styles.rows}>
      {!labelWidth && (
        // All labels in one invisible column, which is as wide as the widest one.
        <View
          aria-hidden
          onLayout={({ nativeEvent }) => setLabelWidth(nativeEvent.layout.width)}
          ref={column}
          style={styles.column}
        >
          <Text type="proxima-regular-xs">{sizes.map(({ label }) => label).join('\n')}</Text>
        </View>
      )}
      {sizes.map(({ label, value }) => {
        const isSelected = value === selected;
        return (
          <Pressable
            accessibilityHint={name}
            accessibilityLabel={label}
            accessibilityRole="button"
            aria-selected={isSelected}
            details={[unit]}
            key={value}
            onPress={() => onSelect(value)}
            style={[styles.button, { width }, isSelected && styles.selected]}
          >
            <Text
              color={isSelected ? palette.textButtonLabelPrimary : palette.textPrimary}
              numberOfLines={1}
              type="proxima-regular-xs"
            >
              {unit ? `${label} ${unit}` : label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const stylesFactory = createStyles(({ buttonPrimary, separatorPrimary }) => ({
  rows: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  column: { opacity: 0, pointerEvents: 'none', position: 'absolute' },
  button: {
    alignItems: 'center',
    borderColor: separatorPrimary,
    borderWidth: 1,
    height: HEIGHT,
    justifyContent: 'center',
  },
  selected: { backgroundColor: buttonPrimary, borderColor: buttonPrimary },
}));
