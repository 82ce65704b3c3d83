import { StyleSheet, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { LoyaltyCarousel } from '@/components/ui/Pager/LoyaltyCarousel';
import type { CarouselEntry } from '@/components/ui/Pager/Pager';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';

const HEIGHT = 320;

/** `id` is the image URL. */
type Image = { id: string };

/** A carousel of the images and videos about an app icon or a moment. */
export function RelatedGallery({ urls }: { urls: readonly string[] }) {
  if (urls.length === 0) return null;
  return (
    <View style={styles.gallery}>
      <Text accessibilityRole="header" textAlign="center" type="proxima-xs">
        {`${i18n.string(keys.iconDetail.relatedGallery)}:`}
      </Text>
      <LoyaltyCarousel
        data={urls.map((id) => ({ id }))}
        height={HEIGHT}
        renderCarouselItem={({ item }: CarouselEntry<Image>) => (
          <MediaComponent style={styles.image} url={item.id} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  gallery: { gap: 16, paddingBottom: 40, paddingHorizontal: 20 },
  image: { height: HEIGHT, width: '100%' },
});
