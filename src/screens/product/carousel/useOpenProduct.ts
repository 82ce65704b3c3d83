import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { useNavigator } from '@/navigation/navigator';
import { analytics } from '@/state/session/analytics/analytics';
import type { CarouselItemProps } from './types';

/** Leads from a product of a carousel to its page. */
export function useOpenProduct({ event, onImagePress }: Pick<CarouselItemProps, 'event' | 'onImagePress'>) {
  const { push } = useNavigator();
  return (product: CorlaProduct) => {
    onImagePress?.();
    if (event) analytics.screen.logViewItem(event, product);
    push(`/shop/PDP/${encodeURIComponent(product.slug || product.id)}`);
  };
}
