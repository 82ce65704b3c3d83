import { FlatList, StyleSheet } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';

type CollectionCard = {
  id: string;
  title: string;
  description?: string;
  image?: string;
  onPress: () => void;
};

/** A row of collections with their images. */
export const PIPCollectionsCarousel = ({ collections }: { collections: readonly CollectionCard[] }) => (
  <FlatList
    contentContainerStyle={styles.row}
    data={collections}
    horizontal
    keyExtractor={({ id }) => id}
    renderItem={({ item: { description, image, onPress, title } }) => (
      <Pressable
        accessibilityLabel={title}
        accessibilityRole="imagebutton"
        details={[description]}
        onPress={onPress}
        style={styles.card}
      >
        <MediaComponent imageWidth={CARD_WIDTH} url={image} />
        <Text type="georgia-xs">{cleanText(title)}</Text>
        {description && <Text type="proxima-regular-2xs">{description}</Text>}
      </Pressable>
    )}
    showsHorizontalScrollIndicator={false}
  />
);

const CARD_WIDTH = 150;

const styles = StyleSheet.create({
  row: { columnGap: 8, paddingHorizontal: 20, paddingTop: 20 },
  card: { rowGap: 6, width: CARD_WIDTH },
});
