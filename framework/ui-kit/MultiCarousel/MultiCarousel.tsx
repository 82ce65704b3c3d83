import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { Carousel, type MultiCarouselProps } from './Carousel';

const { nextBtn, prevBtn } = translationKeys.tarvik.multiCarousel;

/** The kit's carousel: items side by side, page by page. */
export function MultiCarousel<T>(props: MultiCarouselProps<T>) {
  return (
    <Carousel
      {...props}
      nextLabel={kitI18n.string(nextBtn)}
      // Page layouts may contain these props, which only the app's carousel supports.
      noSnap={undefined}
      onEndReached={undefined}
      onEndReachedThreshold={undefined}
      prevLabel={kitI18n.string(prevBtn)}
    />
  );
}
