import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useOpenProduct } from '@/screens/product/useOpenProduct';
import type { CarouselItemProps } from './types';

/** Returns a function that opens a carousel product's page, and reports it if the carousel has an `event`. */
export function useOpenItem({ event, onImagePress }: Pick<CarouselItemProps, 'event' | 'onImagePress'>) {
  const openProduct = useOpenProduct();
  return (product: CorlaProduct): void => {
    onImagePress?.();
    if (event) analytics.screen.logViewItem(event, product);
    openProduct(product);
  };
}
