import { CarouselArrows } from '@framework/ui-kit/MultiCarousel/CarouselArrows';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import type { ReactNode } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { GalleryImage } from './galleryImage';
import type { GestureCallbacks } from './imageGesture';
import { type GalleryLayout, WINDOW } from './layout';
import type { ZoomState } from './useZoom';
import { CloseButton, type CloseButtonProps } from './ZoomButtons';
import { ZoomCarouselItem } from './ZoomCarouselItem';
import type { ZoomMotion } from './zoomMotion';

export type ZoomImagesProps = CloseButtonProps & {
  images: readonly GalleryImage[];
  zoom: ZoomState;
  layout: GalleryLayout;
  motion: ZoomMotion;
  gestureCallbacks: GestureCallbacks;
  showArrow?: boolean;
  goToZoomNext: () => void;
  goToZoomPrev: () => void;
  /** Rendered over the images. */
  children: ReactNode;
};

const { next, prev } = translationKeys.tarvik.zoomCarousel.actions;

/** The carousel's images in full screen, side by side. */
export function ZoomImages({
  children,
  goToZoomNext,
  goToZoomPrev,
  images,
  layout,
  motion,
  gestureCallbacks,
  showArrow,
  zoom,
  ...closeButtonProps
}: ZoomImagesProps) {
  // The animation uses the window's height. The modal also extends under the system bars.
  const { height } = useWindowDimensions();
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, motion.backdrop]} />
      <Animated.View
        style={[
          styles.strip,
          { gap: layout.zoomGap, height, width: images.length * layout.zoomStride },
          motion.strip,
        ]}
      >
        {images.map(({ src, zoomSrc }, index) => {
          const isCurrent = index === zoom.index;
          return (
            <ZoomCarouselItem
              isActive={isCurrent && !zoom.isAnimating}
              // biome-ignore lint/suspicious/noArrayIndexKey: images are identified by their position.
              key={index}
              style={{ opacity: isCurrent || !zoom.isAnimating ? 1 : 0 }}
              {...gestureCallbacks}
            >
              <View>
                {/* The carousel has already loaded this image. It is shown until the high-resolution one loads. */}
                <Image resizeMode="contain" source={src} style={styles.image} />
                {zoomSrc && (
                  <Image
                    resizeMode="contain"
                    source={zoomSrc}
                    style={[StyleSheet.absoluteFill, styles.image]}
                  />
                )}
              </View>
            </ZoomCarouselItem>
          );
        })}
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, motion.backdrop]}>
        <CloseButton {...closeButtonProps} />
        <CarouselArrows
          isFirst={zoom.index === 0}
          isLast={zoom.index === images.length - 1}
          nextLabel={kitI18n.string(next.actionBtn)}
          onNext={goToZoomNext}
          onPrev={goToZoomPrev}
          prevLabel={kitI18n.string(prev.actionBtn)}
          showArrow={showArrow}
        />
        {children}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'white' },
  image: { height: WINDOW.width, width: WINDOW.width },
  strip: { flexDirection: 'row', position: 'absolute', top: 0, transformOrigin: 'left center' },
});
