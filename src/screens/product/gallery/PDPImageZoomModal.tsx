import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { ZoomWindow } from '@/components/ui/ImageZoomModal/ZoomWindow';
import { Pager } from '@/components/ui/Pager/Pager';
import { PagerEdgeButtons } from '@/components/ui/Pager/PagerEdgeButtons';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { usePager } from '@/components/ui/Pager/usePager';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { ZoomableImage } from '@/components/ui/ZoomableImage/ZoomableImage';
import { i18n, keys } from '@/i18n/i18n';
import { resizeProductImage } from '@/theme/imageSizing';
import type { GallerySlide } from './slides';

type Props = {
  /** The gallery's visible slide, which the modal opens with. */
  activeIndex: number;
  imageData: readonly GallerySlide[];
  showZoomModal: boolean;
  handleZoomClose: () => void;
  handleZoomSnapToItem: (index: number) => void;
};

/** Shows a gallery's images full-screen, with zoom. */
export const PDPImageZoomModal = ({ handleZoomClose, showZoomModal, ...pages }: Props) => (
  <ZoomWindow isOpen={showZoomModal} onClose={handleZoomClose}>
    <ZoomPages {...pages} />
  </ZoomWindow>
);

type PagesProps = Pick<Props, 'activeIndex' | 'handleZoomSnapToItem' | 'imageData'>;

/** Mounted only while the modal is open, so that it starts at the gallery's slide each time. */
function ZoomPages({ activeIndex, handleZoomSnapToItem, imageData }: PagesProps) {
  const { screenHeight: height, screenWidth: width } = useScreenDimensions();
  const { length } = imageData;
  const { handle, index, position, progress, swipe } = usePager({ first: activeIndex, length, width });
  const [isEnlarged, setEnlarged] = useState(false);
  const hasPages = length > 1;

  const report = useEffectEvent(handleZoomSnapToItem);
  useEffect(() => report(index), [index]);
  return (
    // Swiping changes pages only while the image isn't zoomed.
    <GestureDetector gesture={swipe.enabled(hasPages && !isEnlarged)} touchAction="pan-y">
      <View style={StyleSheet.absoluteFill}>
        <Pager
          data={imageData}
          height={height}
          index={index}
          position={position}
          renderDistance={1}
          renderItem={({ item }) => <ZoomPage onEnlarged={setEnlarged} slide={item} width={width} />}
          width={width}
        />
        {hasPages && !isEnlarged && (
          <PagerEdgeButtons
            handle={handle}
            nextLabel={i18n.string(keys.accessibility.navigateRight)}
            previousLabel={i18n.string(keys.accessibility.navigateLeft)}
          />
        )}
        {hasPages && (
          <View pointerEvents="none" style={PAGINATION_STYLE}>
            <Pagination
              activeWidth={60}
              indicatorSize={6}
              length={length}
              paginationItemType="dot-line"
              progressValue={progress}
            />
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

/** Image width in screen widths, so that zoomed images stay sharp. */
const IMAGE_SCALE = 4;

type PageProps = { slide: GallerySlide; width: number; onEnlarged: (isEnlarged: boolean) => void };

function ZoomPage({ onEnlarged, slide: { poster, src }, width }: PageProps) {
  const { productImageResizedSource: source } = resizeProductImage(poster ?? src, width, IMAGE_SCALE);
  return source && <ZoomableImage onEnlarged={onEnlarged} style={StyleSheet.absoluteFill} uri={source.uri} />;
}

const PAGINATION_STYLE = { ...StyleSheet.absoluteFill, bottom: 100, top: 'auto' } as const;
