import { memo, startTransition, useState } from 'react';
import { View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { useRetainedValue } from '@/components/ui/PageContent/PageContent';
import { MultiCarousel } from '@/components/ui/tkcomponents/MultiCarousel';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { CarouselBagItem } from './CarouselBagItem';
import { CarouselHeader } from './CarouselHeader';
import { CarouselSingleItem } from './CarouselSingleItem';
import { ProductCarouselGhost } from './ProductCarouselGhost';
import type { CarouselProps } from './types';

/** Placeholder for products that are still loading. */
const GHOST = { id: 'load' };

type Sizes = Pick<CarouselProps, 'imageListWrapperPadding' | 'imageWidth' | 'spaceBetweenImages'>;

/** Returns how many products fit side by side, including a fraction for the last one. */
function getItemsPerPage(
  screenWidth: number,
  count: number,
  { imageListWrapperPadding = 0, imageWidth = 0, spaceBetweenImages = 0 }: Sizes,
): number {
  const availableWidth = screenWidth - (count > 1 ? 2 * spaceBetweenImages : 0) - 2 * imageListWrapperPadding;
  const items = availableWidth / imageWidth;
  return items > 0 && Number.isFinite(items) ? items : 1;
}

/** A carousel of products with a title. */
export const Carousel = memo(function Carousel(props: CarouselProps) {
  const { products, isBagPortal = false, showToCategoryButton, showGhost } = props;
  const { screenWidth } = useScreenDimensions();
  const isOnlyProduct = Boolean(props.hasSingleItemStyle) && products.length === 1;
  const items: (CorlaProduct | typeof GHOST)[] = showGhost ? [...products, GHOST] : [...products];
  const hasMultipleItems = items.length > 1;

  const itemsPerPage = getItemsPerPage(screenWidth, products.length, props);
  const [firstPage, savePage] = useRetainedValue(props.title ?? 'products', 0);
  const [hasSwiped, setHasSwiped] = useState(firstPage > 0);

  const renderProduct = (product: CorlaProduct, index: number) => {
    const isOffscreen = !hasSwiped && index > itemsPerPage + PRERENDERED_COUNT;
    return isBagPortal ? (
      <CarouselBagItem {...props} isOffscreen={isOffscreen} isOnlyProduct={isOnlyProduct} product={product} />
    ) : (
      <CarouselSingleItem {...props} isOffscreen={isOffscreen} key={product.id} product={product} />
    );
  };
  return (
    <View style={[CONTENT, props.containerStyle]}>
      {(showToCategoryButton || !isBagPortal) && <CarouselHeader {...props} />}
      <MultiCarousel
        contentContainerStyle={[hasMultipleItems && INSET, props.contentContainerStyle]}
        data={items}
        firstPage={firstPage}
        hidePageIndicator
        itemsPerPage={itemsPerPage}
        noSnap={props.noSnap}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={props.onEndReachedThreshold}
        onSlideChange={({ nextIndex }) => {
          savePage(nextIndex);
          startTransition(() => setHasSwiped(true));
        }}
        peekSize={hasMultipleItems ? 2 * HORIZONTAL_PADDING : 0}
        renderItem={({ index, item }) =>
          'slug' in item ? (
            renderProduct(item, index)
          ) : (
            <View style={{ height: props.imageHeight }}>
              <ProductCarouselGhost />
            </View>
          )
        }
        style={hasMultipleItems ? FULL_WIDTH : props.alignLeft && LEFT}
      />
      {props.bottomCategoryButtonText && (
        <View style={{ marginTop: 16 }}>
          <CTAButton
            handleOnPress={props.handleOnPress}
            text={props.bottomCategoryButtonText}
            type={CTAButtonTypes.secondary}
          />
        </View>
      )}
    </View>
  );
});

/** The number of off-screen products that are fully rendered before the first swipe. */
const PRERENDERED_COUNT = 2;

const HORIZONTAL_PADDING = 20;
const CONTENT = { paddingBottom: 40, paddingHorizontal: HORIZONTAL_PADDING, paddingTop: 16 };
/** Aligns the first product with the title, while the others scroll to the edges of the screen. */
const FULL_WIDTH = { marginHorizontal: -HORIZONTAL_PADDING };
const INSET = { paddingLeft: HORIZONTAL_PADDING };
const LEFT = { alignItems: 'flex-start' } as const;
