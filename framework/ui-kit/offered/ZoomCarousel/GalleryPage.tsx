import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { GalleryLayout } from './layout';
import { keepReference, type Picture, type PictureReferences } from './picture';

export type PageProps = {
  centerMode?: boolean;
  /** Makes the page as high as the element around it. */
  fillContainer?: boolean;
  /** Draws a page. Its picture must be stored in `references` by index, because the zoom opens from it. */
  renderImage?: (
    picture: Picture,
    index: number,
    references: PictureReferences,
    imageWidth: number,
    imageHeight: number,
    openZoom: () => void,
  ) => ReactNode;
};

type Props = PageProps & {
  picture: Picture;
  index: number;
  layout: GalleryLayout;
  openZoom: () => void;
  references: PictureReferences;
};

/** A page of the carousel, with one picture. */
export function GalleryPage({
  centerMode,
  fillContainer,
  index,
  layout: { gap, pictureSize },
  openZoom,
  picture,
  references,
  renderImage,
}: Props) {
  if (renderImage) return renderImage(picture, index, references, pictureSize, pictureSize, openZoom);
  const full = fillContainer && FULL;
  return (
    <View style={[centerMode ? { paddingHorizontal: gap / 2 } : { paddingRight: gap }, full]}>
      <View style={[styles.box, { width: pictureSize }, full || styles.square]}>
        <Image
          ref={keepReference(references, index)}
          resizeMode="contain"
          source={picture.src}
          style={styles.picture}
        />
      </View>
    </View>
  );
}

export const FULL = { flexGrow: 1, flexShrink: 1 };

const styles = StyleSheet.create({
  // The carousel may be narrower than the window.
  box: { maxWidth: '100%' },
  picture: { height: '100%', width: '100%' },
  square: { aspectRatio: 1 },
});
