import { MultiCarousel, type MultiCarouselProps } from '@framework/ui-kit/MultiCarousel/MultiCarousel';
import type { CarouselController } from '@framework/ui-kit/MultiCarousel/usePagedList';
import { useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { FILL_STYLE, GalleryPage, type GalleryPageProps } from './GalleryPage';
import type { GalleryImage, ImageRefs } from './galleryImage';
import { type GalleryLayoutProps, layOutGallery } from './layout';
import { Thumbnails, type ThumbnailsProps } from './Thumbnails';
import { useFade } from './useFade';
import { useSpread } from './useSpread';
import { useZoom } from './useZoom';
import { type CloseButtonProps, OpenButton, type OpenButtonProps } from './ZoomButtons';
import { ZoomModal, type ZoomModalProps } from './ZoomModal';

type CarouselProps = Pick<
  MultiCarouselProps<GalleryImage>,
  'contentContainerStyle' | 'pageIndicatorStyle' | 'showArrow'
>;

export type ZoomCarouselProps = CarouselProps &
  GalleryLayoutProps &
  Omit<CloseButtonProps, 'closeZoom'> &
  GalleryPageProps &
  ThumbnailsProps &
  Omit<OpenButtonProps, 'openZoom'> &
  ZoomModalProps & { images?: readonly GalleryImage[]; showThumbnails?: boolean };

const NO_IMAGES: readonly GalleryImage[] = [];

/** A carousel of images that open in full screen, by a button or a two-finger spread. */
export function ZoomCarousel({
  contentContainerStyle,
  gapSize,
  images = NO_IMAGES,
  pageIndicatorStyle,
  peekSize = 0,
  showThumbnails = false,
  ...sharedProps
}: ZoomCarouselProps) {
  const { centerMode, dotActiveStyle, dotStyle, fillContainer, renderPageIndicator, showArrow } = sharedProps;
  const [layout] = useState(() => layOutGallery({ centerMode, gapSize, peekSize }));
  const [references] = useState<ImageRefs>(() => []);
  const carousel = useRef<CarouselController>(null);
  const [slide, setSlide] = useState(0);
  const page = Math.max(0, Math.min(slide, images.length - 1));
  const { openZoom, ...modalProps } = useZoom({
    carousel,
    count: images.length,
    layout,
    page,
    references,
  });
  const spreadHandlers = useSpread(openZoom);
  const opacity = useFade(images, page);

  const edge = centerMode ? peekSize + layout.gap / 2 : peekSize;
  const fillStyle = fillContainer && FILL_STYLE;
  return (
    <View style={fillStyle}>
      <View style={fillStyle}>
        <Animated.View style={[fillStyle, { opacity }]} {...spreadHandlers}>
          <MultiCarousel
            carouselController={carousel}
            centerMode={centerMode}
            contentContainerStyle={[centerMode && { paddingHorizontal: edge }, contentContainerStyle]}
            data={images}
            dotActiveStyle={dotActiveStyle}
            dotStyle={dotStyle}
            hidePageIndicator={renderPageIndicator !== undefined}
            itemStyle={fillStyle}
            itemsPerPage={1}
            onSlideChange={({ nextIndex }) => setSlide(nextIndex)}
            pageIndicatorStyle={pageIndicatorStyle}
            peekSize={edge}
            renderItem={({ index, item }) => (
              <GalleryPage
                index={index}
                layout={layout}
                openZoom={openZoom}
                image={item}
                references={references}
                {...sharedProps}
              />
            )}
            showArrow={showArrow}
            style={fillStyle}
          />
          {images.length > 1 && renderPageIndicator?.(page, images.length)}
        </Animated.View>
        {images.length > 0 && <OpenButton openZoom={openZoom} {...sharedProps} />}
      </View>
      <ZoomModal images={images} layout={layout} {...modalProps} {...sharedProps} />
      {showThumbnails && (
        <Thumbnails
          currentIndex={page}
          handleThumbPress={(index) => carousel.current?.goTo(index)}
          images={images}
          {...sharedProps}
        />
      )}
    </View>
  );
}
