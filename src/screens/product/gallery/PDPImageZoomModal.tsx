import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ZoomWindow } from '@/components/ui/ImageZoomModal/ZoomWindow';
import { Pager } from '@/components/ui/Pager/Pager';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ZoomableImage } from '@/components/ui/ZoomableImage';
import { resizeProductImage } from '@/theme/imageSizing';
import type { GallerySlide } from './slides';

type PagesProps = {
  /** That of the gallery, so that both show the same slide. */
  pager: ComponentProps<typeof Pager>['pager'];
  slides: readonly GallerySlide[];
};

type Props = PagesProps & { isOpen: boolean; onClose: () => void };

/** Shows a gallery's images full-screen, with zoom. */
export const PDPImageZoomModal = ({ isOpen, onClose, ...pages }: Props) => (
  <ZoomWindow isOpen={isOpen} onClose={onClose}>
    <ZoomPages {...pages} />
  </ZoomWindow>
);

function ZoomPages({ pager, slides }: PagesProps) {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const [isEnlarged, setEnlarged] = useState(false);
  return (
    <Pager
      data={slides}
      height={screenHeight}
      // Swiping moves an enlarged image instead.
      isLocked={isEnlarged}
      pager={pager}
      renderDistance={1}
      renderItem={({ item }) => <ZoomPage onEnlarged={setEnlarged} slide={item} width={screenWidth} />}
      style={StyleSheet.absoluteFill}
    >
      {slides.length > 1 && (
        <Pagination
          dotSize={6}
          length={slides.length}
          position={pager.position}
          style={PAGINATION_STYLE}
          type="dot-line"
        />
      )}
    </Pager>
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
