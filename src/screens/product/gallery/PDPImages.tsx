import { type PropsWithChildren, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { IconButton } from '@/components/ui/IconButton';
import { useRetainedState, useRetainedValue } from '@/components/ui/PageContent';
import { Pager, usePager } from '@/components/ui/Pager/Pager';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { isVideo } from '@/core/utilities/urls';
import { i18n, keys } from '@/i18n/i18n';
import type { ProductImage } from '@/theme/imageSizing';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { PDPImageZoomModal } from './PDPImageZoomModal';
import { Slide } from './Slide';
import { getGalleryHeight, toSlides } from './slides';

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

function VideoControls({ setPaused }: { setPaused: (isPaused: boolean) => void }) {
  const { styles } = useStyles(stylesFactory);
  const { pauseButton, playButton } = assetsImages.pdp;
  return (
    <View style={styles.controls}>
      <IconButton label={i18n.string(keys.accessibility.playBtn)} onPress={() => setPaused(false)}>
        <Image source={playButton} style={styles.icon} />
      </IconButton>
      <IconButton label={i18n.string(keys.accessibility.pauseBtn)} onPress={() => setPaused(true)}>
        <Image source={pauseButton} style={styles.icon} />
      </IconButton>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  container: { backgroundColor: systemBackgroundSecondary },
  pagination: { ...StyleSheet.absoluteFill, top: 'auto' },
  controls: { bottom: 20, columnGap: 12, flexDirection: 'row', left: 20, position: 'absolute' },
  icon: { height: 36, width: 36 },
}));
