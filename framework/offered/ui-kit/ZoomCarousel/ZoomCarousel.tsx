import type { MultiCarouselProps } from '@framework/ui-kit/MultiCarousel/Carousel';
import { MultiCarousel } from '@framework/ui-kit/MultiCarousel/MultiCarousel';
import type { CarouselController } from '@framework/ui-kit/MultiCarousel/usePagedList';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { FILL_STYLE, GalleryPage, type GalleryPageProps } from './GalleryPage';
import { type GalleryImage, type ImageRefs, isSameImage } from './galleryImage';
import { type GalleryLayoutProps, layOutGallery } from './layout';
import { Thumbnails, type ThumbnailsProps } from './Thumbnails';
import { useSpread } from './useSpread';
import { useZoom } from './useZoom';
import { type CloseButtonProps, OpenButton, type OpenButtonProps } from './ZoomButtons';
import { ZoomModal, type ZoomModalProps } from './ZoomModal';

type CarouselProps = Pick<
  MultiCarouselProps<GalleryImage>,
  'contentContainerStyle' | 'nextArrowOnBlur' | 'pageIndicatorStyle' | 'showArrow'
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
  nextArrowOnBlur,
  pageIndicatorStyle,
  peekSize = 0,
  showThumbnails = false,
  ...sharedProps
}: ZoomCarouselProps) {
  const { centerMode, dotActiveStyle, dotStyle, fillContainer, renderPageIndicator, showArrow } = sharedProps;
  const [layout] = useState(() => layOutGallery({ centerMode, gapSize, peekSize }));
  const [references] = useState<ImageRefs>(() => []);
  const carousel = useRef<CarouselController>(undefined);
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

  const edge = centerMode ? peekSize + layout.gap / 2 : peekSize;
  const fillStyle = fillContainer && FILL_STYLE;
  return (
    <View style={fillStyle}>
      <View style={fillStyle}>
        <View style={fillStyle} {...spreadHandlers}>
          <MultiCarousel
            carouselController={(controller) => {
              carousel.current = controller;
            }}
            centerMode={centerMode}
            contentContainerStyle={[centerMode && { paddingHorizontal: edge }, contentContainerStyle]}
            data={images}
            dotActiveStyle={dotActiveStyle}
            dotStyle={dotStyle}
            itemStyle={fillStyle}
            itemsPerPage={1}
            itemUpdated={(previous, current, _page, startFade) => {
              if (!isSameImage(previous, current)) startFade();
            }}
            nextArrowOnBlur={nextArrowOnBlur}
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
            renderPageIndicator={renderPageIndicator}
            showArrow={showArrow}
            style={fillStyle}
          />
        </View>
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
