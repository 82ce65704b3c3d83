import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Skeleton } from '@/components/ui/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { DrawingCard, MIN_IMAGE_HEIGHT } from './DrawingCard';

const MIN_WIDTH = 280;

/** Returns the width of a card, which leaves the edge of the next one visible. */
function getCardWidth(screenWidth: number, count: number): number {
  const width = screenWidth - 20;
  const inset = width * (count === 1 ? 0.05 : 0.1125);
  return width > MIN_WIDTH ? width - inset : MIN_WIDTH;
}

type Props = {
  drawings: readonly DrawingReduced[];
  hasMore: boolean;
  onEndReached: () => void;
  type: 'closed' | 'live';
};

/** A row of drawings. While more can be loaded, it ends with the skeleton of a card. */
export function DrawingCarousel({ drawings, hasMore, onEndReached, type }: Props) {
  const { screenWidth } = useScreenDimensions();
  const width = getCardWidth(screenWidth, drawings.length + Number(hasMore));
  const [hasScrolled, setScrolled] = useState(false);
  return (
    <FlatList
      contentContainerStyle={styles.row}
      data={drawings}
      horizontal
      keyExtractor={({ id }) => id}
      ListFooterComponent={hasMore ? <DrawingCardGhost width={width} /> : undefined}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      onScroll={() => setScrolled(true)}
      renderItem={({ index, item }) => (
        <DrawingCard
          discover
          drawing={item}
          isOffscreen={!hasScrolled && index > PRELOADED_CARDS}
          type={type}
          width={width}
        />
      )}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
    />
  );
}

const DrawingCardGhost = ({ width }: { width: number }) => (
  <Skeleton
    bars={[
      { height: MIN_IMAGE_HEIGHT, width },
      { height: 12, top: 348, width: width - 80 },
      { height: 12, top: 368, width: width - 40 },
    ]}
  />
);

/** The number of cards after the first whose images load before the row is swiped. */
const PRELOADED_CARDS = 2;

const PADDING = 20;
const GAP = 10;

const styles = StyleSheet.create({
  /** The first card is aligned with the title, but the row scrolls to the edges of the screen. */
  list: { marginHorizontal: -PADDING },
  row: { gap: GAP, paddingHorizontal: PADDING },
});
