import { Loading } from '@offered/framework/ui-kit/Loading/Loading';
import type { ListingSectionProps } from './ListingSectionProps';
import { ProductIndexStyles } from './ProductIndexStyles';

/** Replaces a further page of a listing while it loads. */
export const PageLoading = ({
  props: { loadMoreLoadingStyle, renderLoading },
}: Pick<ListingSectionProps, 'props'>) =>
  renderLoading?.() ?? (
    <Loading style={[ProductIndexStyles.loading, ProductIndexStyles.loadingLoadMore, loadMoreLoadingStyle]} />
  );
