import { StyleSheet, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { LoyaltyCarousel } from '@/components/ui/Pager/LoyaltyCarousel';
import { Text } from '@/components/ui/Text/Text';
import { validateURL } from '@/core/utilities/urls';
import { i18n, keys } from '@/i18n/i18n';

type Props = {
  title: string;
  text: string | null;
  /** The URLs of images and videos. Invalid ones are omitted. */
  gallery: readonly string[] | null;
};

/** The text about an app icon or a moment, with its gallery. */
export function AboutSection({ gallery, text, title }: Props) {
  const urls = new Set(gallery?.flatMap((url) => validateURL(url.trim()) ?? []));
  return (
    <>
      <View style={styles.about}>
        <Text accessibilityRole="header" fontSize={19} lineHeight={27} type="georgia-xl">
          {title}
        </Text>
        {text && (
          <Text lineHeight={21} type="georgia-xs">
            {text}
          </Text>
        )}
      </View>
      {urls.size > 0 && (
        <View style={styles.gallery}>
          <Text accessibilityRole="header" textAlign="center" type="proxima-xs">
            {`${i18n.string(keys.iconDetail.relatedGallery)}:`}
          </Text>
          <LoyaltyCarousel
            data={Array.from(urls, (id) => ({ id }))}
            height={HEIGHT}
            renderCarouselItem={({ item }) => <MediaComponent style={styles.image} url={item.id} />}
          />
        </View>
      )}
    </>
  );
}

const HEIGHT = 320;

const styles = StyleSheet.create({
  about: { gap: 16, marginHorizontal: 20, marginVertical: 40 },
  gallery: { gap: 16, paddingBottom: 40, paddingHorizontal: 20 },
  image: { height: HEIGHT, width: '100%' },
});
