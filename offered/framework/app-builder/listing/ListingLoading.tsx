import type { ProductIndexGridProps } from '@offered/framework/app-builder/listing/ProductIndexGridProps';
import { Loading } from '@offered/framework/ui-kit/Loading/Loading';
import { ProductIndexStyles } from './ProductIndexStyles';

/** Replaces a product listing while it loads. */
export const ListingLoading = ({
  loadingStyle,
  renderGhost,
}: Pick<ProductIndexGridProps, 'loadingStyle' | 'renderGhost'>) =>
  renderGhost?.() ?? <Loading style={[ProductIndexStyles.loading, loadingStyle]} />;
