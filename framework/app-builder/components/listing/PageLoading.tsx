import { Loading } from '@framework/ui-kit/Loading/Loading';
import type { ListingPart } from './ListingPart';
import { ProductIndexStyles } from './ProductIndexStyles';

/** Stands where a further page will be. */
export const PageLoading = ({ props: { loadMoreLoadingStyle, renderLoading } }: Pick<ListingPart, 'props'>) =>
  renderLoading?.() ?? (
    <Loading style={[ProductIndexStyles.loading, ProductIndexStyles.loadingLoadMore, loadMoreLoadingStyle]} />
  );
