import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { palette } from '@framework/ui-kit/style/palette';
import { summarize } from '@offered/framework/ui-kit/FilterList/selection';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

export type FilterTitleProps = {
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
};

type Props = FilterTitleProps & { filter: FilterItem; selected: readonly string[] };

/** A filter's name and its selected values. */
export function FilterTitle({ selected, filter, itemStyle, itemTextStyle }: Props) {
  const { summary } = summarize(filter, selected);
  return (
    <View style={[styles.row, itemStyle]}>
      <Text style={[styles.title, itemTextStyle]}>{filter.title}</Text>
      {summary !== '' && (
        <Text numberOfLines={1} style={styles.summary}>
          {summary}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', columnGap: 10, flex: 1, flexDirection: 'row' },
  title: { color: palette.onBackground, flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  summary: { color: '#999', flex: 1, fontSize: 13, minWidth: '30%', textAlign: 'right' },
});
