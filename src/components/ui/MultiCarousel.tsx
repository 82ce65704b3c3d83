import {
  MultiCarousel as KitCarousel,
  type MultiCarouselProps,
} from '@framework/ui-kit/MultiCarousel/MultiCarousel';
import { i18n, keys } from '@/i18n/i18n';

/** The UI kit's carousel, in the shopper's language. */
export function MultiCarousel<T>(props: MultiCarouselProps<T>) {
  const { nextBtn, prevBtn } = keys.tarvik.multiCarousel;
  return <KitCarousel {...props} nextLabel={i18n.string(nextBtn)} prevLabel={i18n.string(prevBtn)} />;
}
