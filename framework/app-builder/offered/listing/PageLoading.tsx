import { ProductIndexStyles } from '@framework/app-builder/components/listing/ProductIndexStyles';
import { Loading } from '@framework/ui-kit/Loading/Loading';
import type { ListingPart } from './ListingPart';

/** Replaces a further page of a listing while it loads. */
export const PageLoading = ({ props: { loadMoreLoadingStyle, renderLoading } }: Pick<ListingPart, 'props'>) =>
  renderLoading?.() ?? (
    <Loading style={[ProductIndexStyles.loading, ProductIndexStyles.loadingLoadMore, loadMoreLoadingStyle]} />
  );
