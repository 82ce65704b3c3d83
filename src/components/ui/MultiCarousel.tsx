import {
  Carousel,
  type FreeScrolling,
  type MultiCarouselProps,
} from '@framework/ui-kit/MultiCarousel/Carousel';
import { i18n, keys } from '@/i18n/i18n';

/** The UI kit's carousel, in the shopper's language. It can also scroll freely, and report when its end is near. */
export function MultiCarousel<T>(props: FreeScrolling<T> & MultiCarouselProps<T>) {
  const { nextBtn, prevBtn } = keys.tarvik.multiCarousel;
  return <Carousel {...props} nextLabel={i18n.string(nextBtn)} prevLabel={i18n.string(prevBtn)} />;
}
