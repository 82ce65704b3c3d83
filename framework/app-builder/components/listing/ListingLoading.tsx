import { Loading } from '@framework/ui-kit/Loading/Loading';
import type { ProductIndexGridProps } from './ProductIndexGridProps';
import { ProductIndexStyles } from './ProductIndexStyles';

/** In place of a listing that is on its way. */
export const ListingLoading = ({
  loadingStyle,
  renderGhost,
}: Pick<ProductIndexGridProps, 'loadingStyle' | 'renderGhost'>) =>
  renderGhost?.() ?? <Loading style={[ProductIndexStyles.loading, loadingStyle]} />;
