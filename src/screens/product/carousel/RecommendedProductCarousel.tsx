import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { Carousel } from './Carousel';
import { sharedCarouselProps } from './sharedCarouselProps';
import type { CarouselProps } from './types';

type Props = Omit<CarouselProps, 'products'> & { data?: readonly CorlaProduct[] };

/** A carousel of recommended products, without those that can't be bought. */
export function RecommendedProductCarousel({ data = [], ...props }: Props) {
  const products = data.filter(({ available }) => available);
  if (!products.length) return null;
  return (
    <Carousel {...sharedCarouselProps} products={products} title={i18n.string(keys.ymal.header)} {...props} />
  );
}
