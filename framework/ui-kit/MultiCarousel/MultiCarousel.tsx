import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { Carousel, type MultiCarouselProps } from './Carousel';

const { nextBtn, prevBtn } = translationKeys.tarvik.multiCarousel;

/** Items side by side, page by page. */
export function MultiCarousel<T>(props: MultiCarouselProps<T>) {
  return (
    <Carousel
      {...props}
      nextLabel={kitI18n.string(nextBtn)}
      // A page's layout may name what only the app's carousel knows.
      noSnap={undefined}
      onEndReached={undefined}
      onEndReachedThreshold={undefined}
      prevLabel={kitI18n.string(prevBtn)}
    />
  );
}
