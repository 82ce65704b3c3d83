import { ScrollView, StyleSheet, View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { NibbetPunchEmpty } from '@/screens/id/icons';

type Props = {
  collected: number;
  required: number;
  filledUrl?: string | null;
  emptyUrl?: string | null;
};

/** The padding of the card and the screen on both sides of the stamps. */
const HORIZONTAL_PADDING = 80;
/** The number of visible stamps. The half one at the end indicates that the row scrolls. */
const MAX_VISIBLE = 5.5;

/** A stamp for each dessert bought, and an empty slot for each one missing. */
export function StampRow({ collected, emptyUrl, filledUrl, required }: Props) {
  const { screenWidth } = useScreenDimensions();
  const width = Math.ceil((screenWidth - HORIZONTAL_PADDING) / Math.min(required, MAX_VISIBLE));
  const stamps = Array.from({ length: required }, (_, index) => {
    const uri = index < collected ? filledUrl : emptyUrl;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: stamps have no identity but their position.
      <View key={index}>
        {uri ? (
          <CorlaFastImage resizeMode="contain" source={{ uri }} style={{ height: 80, width }} />
        ) : (
          <NibbetPunchEmpty height={79} width={width} />
        )}
      </View>
    );
  });
  return (
    <View accessibilityLabel={`${collected}/${required}`} accessibilityRole="image" accessible>
      {required < MAX_VISIBLE ? (
        <View style={styles.row}>{stamps}</View>
      ) : (
        <ScrollView
          contentContainerStyle={styles.scrolled}
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.scroller}
        >
          {stamps}
        </ScrollView>
      )}
    </View>
  );
}

/** The distance between the stamps and the card's edge. They scroll up to the edge. */
const EDGE_PADDING = 18;

const styles = StyleSheet.create({
  scroller: { marginHorizontal: -EDGE_PADDING },
  scrolled: { paddingHorizontal: EDGE_PADDING },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
