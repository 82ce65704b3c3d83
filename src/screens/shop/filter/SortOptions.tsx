import type { SortOption } from '@framework/shop-records/CommerceProductIndex';
import { View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { hasOwn } from '@/core/utilities/records';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import type { FilterChoice } from './useFilterChoice';

/** Returns the translated label of a sort order. The shop's own labels are English only. */
const getLabel = ({ id, label }: SortOption): string =>
  hasOwn(keys.pip.sorting, id) ? i18n.string(keys.pip.sorting[id]) : label;

/** The sort orders in two columns. If their number is odd, the first takes a full row. */
export function SortOptions({
  setSortBy,
  sortBy,
  sortingOptions,
}: Pick<FilterChoice, 'setSortBy' | 'sortBy' | 'sortingOptions'>) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <View accessibilityRole="radiogroup" style={styles.options}>
      {sortingOptions.map((option, index) => {
        const { id } = option;
        const isFullWidth = index === 0 && sortingOptions.length % 2 === 1;
        const isSelected = id === sortBy;
        const label = getLabel(option);
        return (
          <Pressable
            accessibilityLabel={label}
            accessibilityRole="radio"
            aria-checked={isSelected}
            key={id}
            onPress={() => setSortBy(id)}
            style={[styles.option, isFullWidth && styles.wide, isSelected && styles.selected]}
          >
            <Text
              adjustsFontSizeToFit
              color={isSelected ? palette.textButtonLabelPrimary : undefined}
              numberOfLines={2}
              textAlign="center"
              type="proxima-regular-xs"
            >
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const stylesFactory = createStyles(({ bordersLight, buttonPrimary }) => ({
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 18,
    rowGap: 6,
  },
  option: {
    borderColor: bordersLight,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 40,
    padding: 4,
    width: '49.1%',
  },
  wide: { width: '100%' },
  selected: { backgroundColor: buttonPrimary, borderColor: buttonPrimary },
}));
