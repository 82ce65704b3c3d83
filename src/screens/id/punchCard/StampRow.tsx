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

/** The room that the card and the screen keep free at the sides of the stamps. */
const SIDES = 80;
/** The number of stamps in view. Half a stamp at the end shows that the row can be scrolled. */
const SHOWN = 5.5;

/** A stamp for each dessert bought, and a place for each that is still to come. */
export function StampRow({ collected, emptyUrl, filledUrl, required }: Props) {
  const { screenWidth } = useScreenDimensions();
  const width = Math.ceil((screenWidth - SIDES) / Math.min(required, SHOWN));
  const stamps = Array.from({ length: required }, (_, index) => {
    const uri = index < collected ? filledUrl : emptyUrl;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a stamp is nothing but its place.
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

/** The distance from the stamps to the card's edge, up to which they scroll. */
const EDGE = 18;

const styles = StyleSheet.create({
  scroller: { marginHorizontal: -EDGE },
  scrolled: { paddingHorizontal: EDGE },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
