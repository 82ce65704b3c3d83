import { Loading } from '@framework/ui-kit/Loading/Loading';
import type { ProductIndexGridProps } from './ProductIndexGridProps';
import { ProductIndexStyles } from './ProductIndexStyles';

/** Stands in place of a product listing while it loads. */
export const ListingLoading = ({
  loadingStyle,
  renderGhost,
}: Pick<ProductIndexGridProps, 'loadingStyle' | 'renderGhost'>) =>
  renderGhost?.() ?? <Loading style={[ProductIndexStyles.loading, loadingStyle]} />;
