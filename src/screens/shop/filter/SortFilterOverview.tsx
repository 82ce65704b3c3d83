import { ScrollView, View } from 'react-native';
import { RightCaretIcon } from '@/components/ui/CaretIcons';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { type FilterBubble, getFilterBubbles } from './getFilterBubbles';
import { SortOptions } from './SortOptions';
import type { FilterChoice } from './useFilterChoice';

type Props = { choice: FilterChoice; onFilterPress: (id: string) => void };

/** The first view of the sheet: the sort orders, the selected values and the list of filters. */
export function SortFilterOverview({ choice, onFilterPress }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { availability, categories, clear, currencyCode, hidesSoldOut, selections, toggleSoldOut } = choice;
  const bubbles = getFilterBubbles(selections, (amount) =>
    i18n.currency(amount, currencyCode, Number.isInteger(amount) ? NO_CENTS : undefined),
  );
  const strings = keys.pip.filterAndSort;
  return (
    <>
      <Text accessibilityRole="header" type="proxima-bold-xs">
        {i18n.string(strings.sortBy)}
      </Text>
      <SortOptions {...choice} />
      <View style={styles.header}>
        <Text accessibilityRole="header" type="proxima-bold-xs">
          {bubbles.length
            ? i18n.string(strings.filterNum, { count: bubbles.length })
            : i18n.string(strings.filter)}
        </Text>
        <Pressable
          accessibilityLabel={i18n.string(keys.accessibility.clearBtn)}
          accessibilityRole="button"
          hitSlop={HIT_SLOP}
          onPress={clear}
        >
          <Text type="proxima-regular-xs">{i18n.string(strings.clearAll)}</Text>
        </Pressable>
      </View>
      {bubbles.length > 0 && (
        <FilterBubbles
          bubbles={bubbles}
          onRemove={({ filterKey, refinement }) => choice.toggleValue(filterKey, refinement)}
        />
      )}
      {categories.length > 0 && (
        <View style={styles.categories}>
          {categories.map(({ id, label }, index) => (
            <View key={id}>
              {index > 0 && <Divider />}
              <Pressable
                accessibilityLabel={label}
                accessibilityRole="button"
                onPress={() => onFilterPress(id)}
                style={styles.category}
              >
                <Text style={styles.title} type="proxima-regular-xs">
                  {label}
                </Text>
                <RightCaretIcon color={palette.iconPrimary} height={10} width={6} />
              </Pressable>
            </View>
          ))}
        </View>
      )}
      {availability && (
        <CTAButton
          handleOnPress={toggleSoldOut}
          selected={hidesSoldOut}
          text={i18n.string(strings.hideSoldOutProducts)}
          textProps={BUTTON_TEXT_PROPS}
          textType="proxima-regular-xs"
          type={hidesSoldOut ? 'primary' : 'secondary'}
        />
      )}
    </>
  );
}

type BubblesProps = { bubbles: readonly FilterBubble[]; onRemove: (bubble: FilterBubble) => void };

/** The selected values of all filters, each with a button to remove it. */
function FilterBubbles({ bubbles, onRemove }: BubblesProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <ScrollView
      contentContainerStyle={styles.bubbleRow}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bubbles}
    >
      {bubbles.map((bubble) => (
        <View key={bubble.filterKey + bubble.refinement} style={styles.bubble}>
          <Text type="proxima-regular-2xs">{bubble.label}</Text>
          <Pressable
            accessibilityHint={bubble.label}
            accessibilityLabel={i18n.string(keys.accessibility.clearBtn)}
            accessibilityRole="button"
            hitSlop={HIT_SLOP}
            onPress={() => onRemove(bubble)}
          >
            <CloseIcon height={8} width={8} />
          </Pressable>
        </View>
      ))}
    </ScrollView>
  );
}

const BUTTON_TEXT_PROPS = { letterSpacing: 0.5 };
/** Formats amounts without cents. */
const NO_CENTS = { minimumFractionDigits: 0 };

const stylesFactory = createStyles(({ bordersLight }) => ({
  header: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 18, marginTop: 40 },
  // The row extends to the edges of the sheet.
  bubbles: { flexGrow: 0, marginBottom: 18, marginHorizontal: -20 },
  bubbleRow: { columnGap: 8, paddingHorizontal: 20 },
  bubble: {
    alignItems: 'center',
    borderColor: bordersLight,
    borderWidth: 1,
    columnGap: 10,
    flexDirection: 'row',
    height: 32,
    paddingHorizontal: 12,
  },
  categories: { borderColor: bordersLight, borderWidth: 1, marginBottom: 18 },
  category: { alignItems: 'center', flexDirection: 'row', minHeight: 44, paddingHorizontal: 18 },
  title: { flex: 1 },
}));
