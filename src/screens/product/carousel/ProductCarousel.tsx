import type { FreeScrolling } from '@framework/ui-kit/MultiCarousel/MultiCarousel';
import { memo, type PropsWithChildren, startTransition, useState } from 'react';
import { View } from 'react-native';
import { MultiCarousel } from '@/components/ui/MultiCarousel';
import { useRetainedValue } from '@/components/ui/PageContent';
import { Skeleton } from '@/components/ui/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { CarouselHeader, type CarouselHeaderProps } from './CarouselHeader';
import { CarouselImage, CarouselItem, type CarouselItemProps } from './CarouselItem';

type Props = PropsWithChildren<
  Pick<CarouselHeaderProps, 'handleOnPress' | 'subtitle' | 'title' | 'titleButton'> &
    Pick<CarouselItemProps, 'event' | 'hasBottomButton' | 'hasHeartIcon' | 'hidePrice' | 'onImagePress'> &
    FreeScrolling<unknown> & {
      products: readonly CorlaProduct[];
      imageWidth?: number;
      /** By default, images are square. */
      imageHeight?: number;
      /** A larger value moves the images further apart. */
      gap?: number;
      /** Shows only the products' images. */
      hidesDetails?: boolean;
      /** Aligns a single product to the start instead of the center. */
      alignLeft?: boolean;
      /** Shows a skeleton at the end, for products that are still loading. */
      showGhost?: boolean;
    }
>;

/** Placeholder for products that are still loading. */
const GHOST = { id: 'load' };

/** The number of off-screen products that are fully rendered before the first swipe. */
const PRERENDERED_COUNT = 2;

/** A row of products with a title. The children are below the products. Renders nothing without products. */
export const ProductCarousel = memo(function ProductCarousel({
  alignLeft,
  children,
  gap = 10,
  handleOnPress,
  hidesDetails,
  imageWidth = 236,
  imageHeight = imageWidth,
  noSnap,
  onEndReached,
  onEndReachedThreshold,
  products,
  showGhost,
  subtitle,
  title,
  titleButton,
  ...itemProps
}: Props) {
  const { screenWidth } = useScreenDimensions();
  const [firstPage, savePage] = useRetainedValue(title, 0);
  const [hasSwiped, setHasSwiped] = useState(firstPage > 0);
  if (!products.length) return null;
  const items = showGhost ? [...products, GHOST] : products;
  const isRow = items.length > 1;
  const availableWidth = screenWidth - 2 * PADDING - (products.length > 1 ? 2 * gap : 0);
  const itemsPerPage = availableWidth / imageWidth;
  const Item = hidesDetails ? CarouselImage : CarouselItem;
  return (
    <View style={CONTENT}>
      <CarouselHeader
        handleOnPress={handleOnPress}
        subtitle={subtitle}
        title={title}
        titleButton={titleButton}
      />
      <MultiCarousel<CorlaProduct | typeof GHOST>
        contentContainerStyle={isRow && INSET}
        data={items}
        firstPage={firstPage}
        hidePageIndicator
        itemsPerPage={itemsPerPage}
        noSnap={noSnap}
        onEndReached={onEndReached}
        onEndReachedThreshold={onEndReachedThreshold}
        onSlideChange={({ nextIndex }) => {
          savePage(nextIndex);
          startTransition(() => setHasSwiped(true));
        }}
        peekSize={isRow ? 2 * PADDING : 0}
        renderItem={({ index, item }) =>
          'slug' in item ? (
            <Item
              {...itemProps}
              imageHeight={imageHeight}
              imageWidth={imageWidth}
              isOffscreen={!hasSwiped && index > itemsPerPage + PRERENDERED_COUNT}
              key={item.id}
              product={item}
            />
          ) : (
            <ProductGhost height={imageHeight} />
          )
        }
        style={isRow ? FULL_WIDTH : alignLeft && LEFT}
      />
      {children}
    </View>
  );
});

const GHOST_WIDTH = 235;

const ProductGhost = ({ height }: { height: number }) => (
  <View style={{ height }}>
    <Skeleton
      bars={[
        { height: GHOST_WIDTH, width: GHOST_WIDTH },
        { height: 14, top: 255, width: GHOST_WIDTH - 80 },
        { height: 12, top: 279, width: GHOST_WIDTH - 160 },
        { height: 12, top: 301, width: GHOST_WIDTH - 160 },
      ]}
    />
  </View>
);

const PADDING = 20;
const CONTENT = { paddingBottom: 40, paddingHorizontal: PADDING, paddingTop: 16 };
/** Aligns the first product with the title, while the others scroll to the edges of the screen. */
const FULL_WIDTH = { marginHorizontal: -PADDING };
const INSET = { paddingLeft: PADDING };
const LEFT = { alignItems: 'flex-start' } as const;
