import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useRetainedState, useRetainedValue } from '@/components/ui/PageContent';
import { Pager } from '@/components/ui/Pager/Pager';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { usePager } from '@/components/ui/Pager/usePager';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { isVideo } from '@/core/utilities/urls';
import type { ProductImage } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';
import { PDPImageZoomModal } from './PDPImageZoomModal';
import { Slide } from './Slide';
import { getGalleryHeight, toSlides } from './slides';
import { VideoControls } from './VideoControls';

type Props = PropsWithChildren<{
  images?: readonly ProductImage[];
  /** The URL of the product's video. */
  video?: string;
}>;

/** A product's gallery: its video and images, which can be swiped and zoomed. The children are on top. */
export function PDPImages({ children, images = [], video }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth: width } = useScreenDimensions();
  const [isPaused, setPaused] = useRetainedState('isVideoPaused', useReducedMotion());
  const [isZoomOpen, setZoomOpen] = useState(false);
  const [isFirstImageReady, setFirstImageReady] = useState(images.length === 0);
  const slides = toSlides(images, video);
  const size = { height: getGalleryHeight(images, width), width };
  const [initialIndex, saveIndex] = useRetainedValue('gallery', 0);
  const pager = usePager(slides.length, initialIndex);
  const { index, position } = pager;
  useEffect(() => saveIndex(index), [index, saveIndex]);
  return (
    <Pager
      data={slides}
      height={size.height}
      pager={pager}
      // The video and the other images load after the first one, which gets the full bandwidth.
      renderDistance={isFirstImageReady ? 1 : 0}
      renderItem={({ isShown, item }) => (
        <Slide
          isInView={isShown}
          isPaused={isPaused || !isFirstImageReady}
          onVideoError={() => setPaused(true)}
          onPress={() => setZoomOpen(true)}
          onReady={() => setFirstImageReady(true)}
          size={size}
          slide={item}
        />
      )}
      style={styles.container}
    >
      {slides.length > 1 && (
        <Pagination length={slides.length} position={position} style={styles.pagination} type="line" />
      )}
      {isVideo(slides[index]?.src.uri) && <VideoControls setPaused={setPaused} />}
      {children}
      <PDPImageZoomModal
        isOpen={isZoomOpen}
        onClose={() => setZoomOpen(false)}
        pager={pager}
        slides={slides}
      />
    </Pager>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  container: { backgroundColor: systemBackgroundSecondary },
  pagination: { ...StyleSheet.absoluteFill, top: 'auto' },
}));
