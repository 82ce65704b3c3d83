import { ScrollView, View } from 'react-native';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import type { FilterBubble } from './getFilterBubbles';

type Props = { bubbles: readonly FilterBubble[]; onRemove: (bubble: FilterBubble) => void };

/** The selected values of all filters, each with a button to remove it. */
export function FilterBubbles({ bubbles, onRemove }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <ScrollView
      contentContainerStyle={styles.row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.scroll}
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

const stylesFactory = createStyles(({ bordersLight }) => ({
  // The row extends to the edges of the sheet.
  scroll: { flexGrow: 0, marginBottom: 18, marginHorizontal: -20 },
  row: { columnGap: 8, paddingHorizontal: 20 },
  bubble: {
    alignItems: 'center',
    borderColor: bordersLight,
    borderWidth: 1,
    columnGap: 10,
    flexDirection: 'row',
    height: 32,
    paddingHorizontal: 12,
  },
}));
