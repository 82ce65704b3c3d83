import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useOpenProduct } from '@/screens/product/useOpenProduct';
import type { CarouselItemProps } from './types';

/** Leads from a product of a carousel to its page, and reports it where the carousel has a name. */
export function useOpenItem({ event, onImagePress }: Pick<CarouselItemProps, 'event' | 'onImagePress'>) {
  const openProduct = useOpenProduct();
  return (product: CorlaProduct): void => {
    onImagePress?.();
    if (event) analytics.screen.logViewItem(event, product);
    openProduct(product);
  };
}
