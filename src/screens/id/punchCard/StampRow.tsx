import { ScrollView, StyleSheet, View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { NibbetPunchEmpty } from '@/screens/id/icons/NibbetPunchEmpty';

type Props = {
  collected: number;
  required: number;
  filledUrl?: string | null;
  emptyUrl?: string | null;
};

/** The padding of the card and the screen on both sides of the stamps. */
const SIDES = 80;
/** The number of visible stamps. The half one at the end indicates that the row scrolls. */
const SHOWN = 5.5;

/** A stamp for each dessert bought, and an empty slot for each one missing. */
export function StampRow({ collected, emptyUrl, filledUrl, required }: Props) {
  const { screenWidth } = useScreenDimensions();
  const width = Math.ceil((screenWidth - SIDES) / Math.min(required, SHOWN));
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
      {required < SHOWN ? (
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
const EDGE = 18;

const styles = StyleSheet.create({
  scroller: { marginHorizontal: -EDGE },
  scrolled: { paddingHorizontal: EDGE },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
