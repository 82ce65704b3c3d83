import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useReducedMotion } from 'react-native-reanimated';
import { useRetainedState, useRetainedValue } from '@/components/ui/PageContent/PageContent';
import { Pager } from '@/components/ui/Pager/Pager';
import { PagerEdgeButtons } from '@/components/ui/Pager/PagerEdgeButtons';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { usePager } from '@/components/ui/Pager/usePager';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { isVideo } from '@/core/utilities/urls';
import { i18n, keys } from '@/i18n/i18n';
import type { ProductImage } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';
import { FavoriteButton, type FavoriteIconVariant } from './FavoriteButton';
import { PDPImageZoomModal } from './PDPImageZoomModal';
import { Slide } from './Slide';
import { getGalleryHeight, toSlides } from './slides';
import { VideoControls } from './VideoControls';

type Props = {
  images?: readonly ProductImage[];
  /** The URL of the product's video. */
  video?: string;
  showPagination?: boolean;
  /** Disables zooming. */
  disabled?: boolean;
  /** Undefined until known, which hides the heart. */
  favorited?: boolean;
  handleAddToWishlist?: () => void;
  isFavoriteLoading?: boolean;
  favoriteIconVariant?: FavoriteIconVariant;
};

/** A product's gallery: its video and images, which can be swiped and zoomed. */
export function PDPImages({
  images = [],
  video,
  showPagination = false,
  disabled = false,
  favorited,
  handleAddToWishlist,
  isFavoriteLoading = false,
  favoriteIconVariant,
}: Props) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth: width } = useScreenDimensions();
  const [isPaused, setPaused] = useRetainedState('isVideoPaused', useReducedMotion());
  const [isZoomOpen, setZoomOpen] = useState(false);
  const [isFirstImageReady, setFirstImageReady] = useState(images.length === 0);
  const slides = toSlides(images, video);
  const size = { height: getGalleryHeight(images, width), width };
  const hasPages = slides.length > 1;
  const [initialIndex, saveIndex] = useRetainedValue('gallery', 0);
  const { handle, index, position, progress, swipe } = usePager({
    first: initialIndex,
    length: slides.length,
    width,
  });
  useEffect(() => saveIndex(index), [index, saveIndex]);
  return (
    <GestureDetector gesture={swipe.enabled(hasPages)} touchAction="pan-y">
      <View style={[styles.container, size]}>
        <Pager
          {...size}
          data={slides}
          index={index}
          position={position}
          // The video and the other images load after the first one, which gets the full bandwidth.
          renderDistance={isFirstImageReady ? 1 : 0}
          renderItem={({ item }) => (
            <Slide
              isInView={item.id === index}
              isPaused={isPaused || !isFirstImageReady}
              onVideoError={() => setPaused(true)}
              onPress={disabled ? undefined : () => setZoomOpen(true)}
              onReady={() => setFirstImageReady(true)}
              size={size}
              slide={item}
            />
          )}
        />
        {hasPages && (
          <PagerEdgeButtons
            handle={handle}
            nextLabel={i18n.string(keys.accessibility.navigateRight)}
            previousLabel={i18n.string(keys.accessibility.navigateLeft)}
          />
        )}
        {hasPages && showPagination && (
          <View pointerEvents="none" style={styles.pagination}>
            <Pagination length={slides.length} paginationItemType="line" progressValue={progress} />
          </View>
        )}
        {isVideo(slides[index]?.src.uri) && <VideoControls setPaused={setPaused} />}
        {favorited !== undefined && handleAddToWishlist && (
          <FavoriteButton
            isFavorite={favorited}
            isLoading={isFavoriteLoading}
            onPress={handleAddToWishlist}
            variant={favoriteIconVariant}
          />
        )}
        <PDPImageZoomModal
          activeIndex={index}
          handleZoomClose={() => setZoomOpen(false)}
          handleZoomSnapToItem={handle.scrollTo}
          imageData={slides}
          showZoomModal={isZoomOpen}
        />
      </View>
    </GestureDetector>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  container: { backgroundColor: systemBackgroundSecondary },
  pagination: { ...StyleSheet.absoluteFill, top: 'auto' },
}));
