import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { useEffect, useRef, useState } from 'react';
import {
  FlatList,
  type StyleProp,
  type TextStyle,
  TouchableHighlight,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { style as styles } from './styles';

export type SelectorItem = { label: string; value: string; disabled?: boolean };

export type SelectorListStyles = {
  /** The height of each row, 50 by default. */
  itemHeight?: number;
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  selectedItemStyle?: StyleProp<ViewStyle>;
  selectedItemTextStyle?: StyleProp<TextStyle>;
  disabledItemStyle?: StyleProp<ViewStyle>;
};

type Props = SelectorListStyles & {
  items: readonly SelectorItem[];
  selectedValue?: string;
  /** Returns the press handler for the row with this value. */
  onSelectChange: (value: string) => () => void;
};

/** The initial scroll position leaves at least this many rows visible. */
const MIN_VISIBLE_ROWS = 3;

/** The list of a selector's items, initially scrolled to the selected one. */
export function SelectorList({ itemHeight = 50, items, onSelectChange, selectedValue, ...rest }: Props) {
  const { fontScale } = useWindowDimensions();
  const list = useRef<FlatList<SelectorItem>>(null);
  const [firstIndex] = useState(() =>
    Math.min(
      items.findIndex(({ value }) => value === selectedValue),
      items.length - MIN_VISIBLE_ROWS,
    ),
  );
  useEffect(() => {
    if (firstIndex < 0) return;
    const frame = requestAnimationFrame(() =>
      list.current?.scrollToIndex({ animated: true, index: firstIndex }),
    );
    return () => cancelAnimationFrame(frame);
  }, [firstIndex]);

  const renderItem = ({ item: { disabled = false, label, value } }: { item: SelectorItem }) => {
    const selected = value === selectedValue;
    return (
      <TouchableHighlight
        accessibilityLabel={label}
        accessibilityRole="radio"
        // Android reads `accessibilityState`, and a browser `aria-checked`.
        accessibilityState={{ checked: selected }}
        aria-checked={selected}
        disabled={disabled}
        onPress={onSelectChange(value)}
        style={[
          { height: itemHeight },
          styles.item,
          rest.itemStyle,
          selected && [styles.selectedItem, rest.selectedItemStyle],
          disabled && [styles.disabledItem, rest.disabledItemStyle],
        ]}
        underlayColor="#D0D0D0"
      >
        <Text
          numberOfLines={Math.max(1, Math.floor(itemHeight / (types.small.lineHeight * fontScale)))}
          style={[
            styles.itemText,
            rest.itemTextStyle,
            selected && [styles.selectedItemText, rest.selectedItemTextStyle],
          ]}
        >
          {label}
        </Text>
      </TouchableHighlight>
    );
  };
  return (
    <FlatList
      accessibilityRole="radiogroup"
      data={items}
      getItemLayout={(_, index) => ({ index, length: itemHeight, offset: itemHeight * index })}
      keyExtractor={({ value }) => value}
      ref={list}
      renderItem={renderItem}
      style={styles.list}
    />
  );
}
