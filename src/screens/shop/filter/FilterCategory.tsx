import { View } from 'react-native';
import { LeftCaretIcon } from '@/components/ui/CaretIcons';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { compareStrings } from '@/core/utilities/lists';
import type { Refinement } from '@/records/shop/CorlaProductIndex';
import { createStyles, useStyles } from '@/theme/styles';
import { CheckmarkIcon } from './icons';
import { PriceFilter } from './PriceFilter';
import { PRICE_FILTER } from './priceBounds';
import { translateStockStatus } from './translateStockStatus';
import type { FilterChoice } from './useFilterChoice';

const BRAND_FILTER = 'filter.p.vendor';

/** Returns the values of a filter: brands by name, all others in the shop's order. */
const getSortedValues = ({ id, values = [] }: Refinement) =>
  id === BRAND_FILTER ? [...values].sort((a, b) => compareStrings(a.label, b.label)) : values;

type Props = { category: Refinement; choice: FilterChoice };

/** The selectable values of a filter. */
export function FilterCategory({ category, choice }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { currencyCode, selections, setValues, toggleValue } = choice;
  const { id } = category;
  if (id === PRICE_FILTER) {
    return (
      <PriceFilter
        selected={selections[id]?.[0]}
        currencyCode={currencyCode}
        filter={category}
        handleSet={setValues}
      />
    );
  }
  return getSortedValues(category).map((option, index) => {
    const { value } = option;
    const isSelected = selections[id]?.includes(value) ?? false;
    const label = translateStockStatus(option.label);
    return (
      <View key={value}>
        {index > 0 && <Divider />}
        <Pressable
          accessibilityLabel={label}
          accessibilityRole="checkbox"
          aria-checked={isSelected}
          onPress={() => toggleValue(id, value)}
          style={styles.value}
        >
          <Text style={styles.title} type="proxima-regular-xs">
            {label}
          </Text>
          {isSelected && <CheckmarkIcon height={10} stroke={palette.iconPrimary} width={14} />}
        </Pressable>
      </View>
    );
  });
}

/** The name of the open filter, with a button back to all filters. */
export function FilterCategoryHeader({ onBack, title }: { onBack: () => void; title: string }) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <View style={styles.header}>
      <Pressable
        accessibilityLabel={title}
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        onPress={onBack}
        style={styles.back}
      >
        <LeftCaretIcon color={palette.iconPrimary} height={10} width={6} />
        <Text type="proxima-bold-xs">{title}</Text>
      </Pressable>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  header: { backgroundColor: systemBackgroundPrimary, flexDirection: 'row', paddingVertical: 12 },
  back: { alignItems: 'center', columnGap: 12, flexDirection: 'row' },
  value: { alignItems: 'center', flexDirection: 'row', minHeight: 44 },
  title: { flex: 1 },
}));
