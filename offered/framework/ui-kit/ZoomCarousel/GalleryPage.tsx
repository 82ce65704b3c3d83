import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { type GalleryImage, type ImageRefs, storeReference } from './galleryImage';
import type { GalleryLayout } from './layout';

export type GalleryPageProps = {
  centerMode?: boolean;
  /** Makes the page as high as its parent. */
  fillContainer?: boolean;
  /** Renders a page. Its image must be stored in `references` by index, because the zoom opens from it. */
  renderImage?: (
    image: GalleryImage,
    index: number,
    references: ImageRefs,
    imageWidth: number,
    imageHeight: number,
    openZoom: () => void,
  ) => ReactNode;
};

type Props = GalleryPageProps & {
  image: GalleryImage;
  index: number;
  layout: GalleryLayout;
  openZoom: () => void;
  references: ImageRefs;
};

/** A page of the carousel, with one image. */
export function GalleryPage({
  centerMode,
  fillContainer,
  index,
  layout: { gap, imageSize },
  openZoom,
  image,
  references,
  renderImage,
}: Props) {
  if (renderImage) return renderImage(image, index, references, imageSize, imageSize, openZoom);
  const fillStyle = fillContainer && FILL_STYLE;
  return (
    <View style={[centerMode ? { paddingHorizontal: gap / 2 } : { paddingRight: gap }, fillStyle]}>
      <View style={[styles.box, { width: imageSize }, fillStyle || styles.square]}>
        <Image
          ref={storeReference(references, index)}
          resizeMode="contain"
          source={image.src}
          style={styles.image}
        />
      </View>
    </View>
  );
}

export const FILL_STYLE = { flexGrow: 1, flexShrink: 1 };

const styles = StyleSheet.create({
  // The carousel may be narrower than the window.
  box: { maxWidth: '100%' },
  image: { height: '100%', width: '100%' },
  square: { aspectRatio: 1 },
});
