import { CarouselEngine } from '@framework/engagement/blocks/carousel/CarouselEngine';
import { useAvailableWidth } from '@framework/engagement/blocks/carousel/slides';
import { toNumber } from '@framework/engagement/render/insets';
import { Text } from '@platform/media/text';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type ColorScheme, GREY } from './colorScheme';
import type { DashboardContents, DashboardGroup } from './contents';
import type { ItemHandlers } from './ItemActions';
import { ItemCard } from './ItemCard';
import type { GroupProgress } from './progress';

type Props = ItemHandlers & {
  contents: DashboardContents;
  group?: DashboardGroup;
  colorScheme: ColorScheme;
  groupIndex: number;
  progress: GroupProgress;
};

const EDGE = 16;
const GAP = 12;
const CARD_HEIGHT = 157;

/** One of the dashboard's three groups of to-dos: the shopper's progress, and the items side by side. */
export function DashboardSection({ contents, group, colorScheme, groupIndex, progress, ...handlers }: Props) {
  const { width } = useWindowDimensions();
  const { countWord = 'of', fonts } = contents;
  const { doneCount, items, percentage } = progress;
  const colors = colorScheme.groups[groupIndex] ?? { chip: GREY, progress: GREY };
  const { viewProps, availableWidth = width } = useAvailableWidth();
  const sliderWidth = availableWidth - 2 * EDGE;
  return (
    <View {...viewProps}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={[styles.title, fonts?.bold]}>
          {group?.title}
        </Text>
        <Text style={[styles.count, fonts?.regular]}>{`${doneCount} ${countWord} ${items.length}`}</Text>
        <View style={styles.track}>
          <View style={[styles.bar, { backgroundColor: colors.progress, width: `${percentage}%` }]} />
        </View>
      </View>
      {items.length > 0 && (
        <View style={styles.carousel}>
          <CarouselEngine
            gap={GAP}
            overhang={{ left: EDGE, right: EDGE }}
            renderSlide={(state) => (
              <View key={state.item.identifier} style={styles.slide}>
                <ItemCard
                  {...handlers}
                  colors={colors}
                  contents={contents}
                  colorScheme={colorScheme}
                  minHeight={toNumber(group?.cardHeight) || CARD_HEIGHT}
                  state={state}
                />
              </View>
            )}
            slides={items}
            sliderWidth={sliderWidth}
            slideWidth={Math.round(sliderWidth * 0.7)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderRadius: 5, height: 10 },
  carousel: { marginTop: -12, paddingHorizontal: EDGE },
  count: { fontSize: 14 },
  header: { alignItems: 'center', flexDirection: 'row', paddingBottom: 12, paddingHorizontal: EDGE },
  // Leaves space for the shadows of the cards.
  slide: { flexGrow: 1, paddingBottom: 20, paddingTop: 12 },
  title: { flex: 1, fontSize: 18 },
  track: {
    backgroundColor: GREY,
    borderRadius: 5,
    height: 10,
    marginLeft: 10,
    overflow: 'hidden',
    width: 60,
  },
});
