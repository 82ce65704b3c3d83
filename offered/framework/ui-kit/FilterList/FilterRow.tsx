import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { NavArrow } from '@framework/ui-kit/NavArrow';
import { color, palette } from '@framework/ui-kit/style/palette';
import { border } from '@offered/framework/ui-kit/border';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { summarize } from './selection';

export type FilterRowProps = {
  /** Shows the number of selected values after the title. True by default. */
  showSelectedCount?: boolean;
  /** Shows "All" if no value is selected. True by default. */
  showUnselected?: boolean;
  /** The ids of filters that have the same style with and without selected values. */
  ignoreActiveStyleIds?: readonly string[];
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  itemTextSelectedStyle?: StyleProp<TextStyle>;
  selectedValueStyle?: StyleProp<TextStyle>;
};

type Props = FilterRowProps & { filter: FilterItem; selected: readonly string[]; onPress: () => void };

const labelKeys = translationKeys.tarvik.filterListDefaults;

/** A row with a filter's name and its selected values. A press opens the filter. */
export function FilterRow({
  selected,
  filter,
  ignoreActiveStyleIds = [],
  itemTextSelectedStyle,
  onPress,
  selectedValueStyle,
  showSelectedCount = true,
  showUnselected = true,
  ...rest
}: Props) {
  const { id, title } = filter;
  const { count, summary } = summarize(filter, selected);
  const isActive = count > 0;
  const hasActiveStyle = !ignoreActiveStyleIds.includes(id);
  const value = isActive || showUnselected ? summary || kitI18n.string(labelKeys.all) : undefined;
  return (
    <Pressable
      accessibilityHint={kitI18n.string(labelKeys.hintToggle)}
      accessibilityLabel={title}
      accessibilityRole="button"
      // The label hides the selected values from screen readers. Without a text, Android would keep announcing the
      // previous value.
      accessibilityValue={{ text: value ?? '' }}
      onPress={onPress}
      style={[styles.row, rest.itemStyle]}
    >
      <View style={styles.textColumn}>
        <Text
          style={[
            styles.title,
            isActive && styles.activeTitle,
            rest.itemTextStyle,
            isActive && hasActiveStyle && itemTextSelectedStyle,
          ]}
        >
          {isActive && showSelectedCount ? `${title} (${count})` : title}
        </Text>
        {value && (
          <Text numberOfLines={1} style={[styles.summary, hasActiveStyle && selectedValueStyle]}>
            {value}
          </Text>
        )}
      </View>
      <NavArrow color={color.gray} height={12} width={7} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: border.color,
    borderBottomWidth: border.width,
    columnGap: 15,
    flexDirection: 'row',
    minHeight: 60,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
  textColumn: { flex: 1, rowGap: 2 },
  title: { color: palette.onBackground, fontSize: 15, fontWeight: 'bold' },
  activeTitle: { fontWeight: '800' },
  summary: { color: color.gray, fontSize: 13, maxWidth: 300 },
});
