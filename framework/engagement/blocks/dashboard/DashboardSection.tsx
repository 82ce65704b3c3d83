import { toNumber } from '@framework/engagement/render/insets';
import { HorizontalList } from '@platform/horizontalList';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { DashboardContents, DashboardGroup } from './contents';
import type { ItemHandlers } from './ItemActions';
import { ItemCard } from './ItemCard';
import { GREY, type Look } from './look';
import type { GroupProgress } from './progress';

type Props = ItemHandlers & {
  contents: DashboardContents;
  group?: DashboardGroup;
  look: Look;
  /** Which of the three groups it is, from 0. */
  place: number;
  progress: GroupProgress;
};

const EDGE = 16;
const GAP = 12;
const CARD_HEIGHT = 157;

/** The items of a group side by side, under how many of them are done. */
export function DashboardSection({ contents, group, look, place, progress, ...handlers }: Props) {
  const { width } = useWindowDimensions();
  const { countWord = 'of', fonts } = contents;
  const { done, items, percentage } = progress;
  const colors = look.groups[place] ?? { chip: GREY, progress: GREY };
  const slideWidth = Math.round((width - 2 * EDGE) * 0.7) + GAP;
  return (
    <View>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={[styles.title, fonts?.bold]}>
          {group?.title}
        </Text>
        <Text style={[styles.count, fonts?.regular]}>{`${done} ${countWord} ${items.length}`}</Text>
        <View style={styles.track}>
          <View style={[styles.bar, { backgroundColor: colors.progress, width: `${percentage}%` }]} />
        </View>
      </View>
      <HorizontalList
        contentContainerStyle={styles.list}
        data={items}
        keyExtractor={({ item }, index) => item.identifier ?? String(index)}
        renderItem={({ item: state }) => (
          <View style={[styles.slide, { width: slideWidth }]}>
            <ItemCard
              {...handlers}
              colors={colors}
              contents={contents}
              look={look}
              minHeight={toNumber(group?.cardHeight) || CARD_HEIGHT}
              state={state}
            />
          </View>
        )}
        showsHorizontalScrollIndicator={false}
        snapToInterval={slideWidth}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderRadius: 5, height: 10 },
  count: { fontSize: 14 },
  header: { alignItems: 'center', flexDirection: 'row', paddingBottom: 12, paddingHorizontal: EDGE },
  list: { paddingLeft: EDGE },
  // Its shadow needs the room.
  slide: { paddingBottom: 20, paddingRight: GAP },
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
