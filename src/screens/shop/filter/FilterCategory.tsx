import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import { Pressable, View } from 'react-native';
import { LeftCaretIcon } from '@/components/ui/CaretIcons/CaretIcons';
import { Divider } from '@/components/ui/Divider/Divider';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { createStyles, useStyles } from '@/theme/styles';
import { CheckmarkIcon } from './icons';
import { PriceFilter } from './PriceFilter';
import { PRICE_FILTER } from './priceFilter';
import type { FilterChoice } from './useFilterChoice';

type Props = { category: FilterItem; choice: FilterChoice; onBack: () => void };

const BRANDS = 'filter.p.vendor';

/** Brands are looked for by name; the shop has an order for everything else. */
const listValues = ({ id, values = [] }: FilterItem) =>
  id === BRANDS ? values.toSorted((one, other) => one.title.localeCompare(other.title)) : values;

/** What one filter offers. */
export function FilterCategory({ category, choice, onBack }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { id, title } = category;
  const { currencyCode, selections, setValues, toggleValue } = choice;
  return (
    <>
      <Pressable
        accessibilityLabel={title}
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        onPress={onBack}
        style={styles.header}
      >
        <LeftCaretIcon color={palette.iconPrimary} height={10} width={6} />
        <Text type="proxima-bold-xs">{title}</Text>
      </Pressable>
      {id === PRICE_FILTER ? (
        <PriceFilter currencyCode={currencyCode} handleSet={setValues} items={[category]} />
      ) : (
        listValues(category).map((value, index) => {
          const isSelected = selections[id]?.includes(value.value) ?? false;
          return (
            <View key={value.value}>
              {index > 0 && <Divider />}
              <Pressable
                accessibilityLabel={value.title}
                accessibilityRole="checkbox"
                aria-checked={isSelected}
                onPress={() => toggleValue(id, value.value)}
                style={styles.value}
              >
                <Text style={styles.title} type="proxima-regular-xs">
                  {value.title}
                </Text>
                {isSelected && <CheckmarkIcon height={10} stroke={palette.iconPrimary} width={14} />}
              </Pressable>
            </View>
          );
        })
      )}
    </>
  );
}

const stylesFactory = createStyles({
  header: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    columnGap: 12,
    flexDirection: 'row',
    marginBottom: 6,
  },
  value: { alignItems: 'center', flexDirection: 'row', minHeight: 44 },
  title: { flex: 1 },
});
