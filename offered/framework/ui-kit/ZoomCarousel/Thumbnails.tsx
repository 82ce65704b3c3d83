import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import type { ReactNode } from 'react';
import { Image, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { GalleryImage } from './galleryImage';

export type ThumbnailsProps = {
  thumbnailContainerStyle?: StyleProp<ViewStyle>;
  thumbnailStyle?: StyleProp<ViewStyle>;
  renderThumbnails?: (currentIndex: number, handleThumbPress: (index: number) => void) => ReactNode;
};

type Props = ThumbnailsProps & {
  images: readonly GalleryImage[];
  currentIndex: number;
  /** Scrolls the carousel to the page with this index. */
  handleThumbPress: (index: number) => void;
};

export function Thumbnails({
  currentIndex,
  handleThumbPress,
  images,
  renderThumbnails,
  thumbnailContainerStyle,
  thumbnailStyle,
}: Props) {
  if (renderThumbnails) return renderThumbnails(currentIndex, handleThumbPress);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, thumbnailContainerStyle]}
    >
      {images.map(({ src }, index) => (
        <Pressable
          accessibilityLabel={kitI18n.string(translationKeys.tarvik.zoomCarousel.actions.focus.actionBtn)}
          accessibilityRole="button"
          aria-selected={index === currentIndex}
          // biome-ignore lint/suspicious/noArrayIndexKey: images are identified by their position.
          key={index}
          onPress={() => handleThumbPress(index)}
          style={[styles.thumbnail, index === currentIndex && styles.current, thumbnailStyle]}
        >
          <Image resizeMode="cover" source={src} style={styles.image} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  current: { borderColor: 'red', borderWidth: 3 },
  image: { height: '100%', width: '100%' },
  strip: { flexGrow: 0, margin: 10 },
  thumbnail: { height: 50, marginRight: 10, width: 50 },
});
