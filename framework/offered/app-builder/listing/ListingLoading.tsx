import type { ProductIndexGridProps } from '@framework/offered/app-builder/listing/ProductIndexGridProps';
import { Loading } from '@framework/offered/ui-kit/Loading/Loading';
import { ProductIndexStyles } from './ProductIndexStyles';

/** Replaces a product listing while it loads. */
export const ListingLoading = ({
  loadingStyle,
  renderGhost,
}: Pick<ProductIndexGridProps, 'loadingStyle' | 'renderGhost'>) =>
  renderGhost?.() ?? <Loading style={[ProductIndexStyles.loading, loadingStyle]} />;
