import { FeedContext, type FeedItem } from '@framework/engagement/containers/FeedContext';
import { PagedList } from '@framework/engagement/containers/PagedList';
import { useScrollToTop } from '@framework/engagement/containers/useScrollToTop';
import { BlockBoundary } from '@framework/engagement/render/BlockBoundary';
import { type ReactElement, type ReactNode, useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import { ProductPage, type ProductPageStyles, type RecommendedProduct } from './ProductPage';

export type ProductFeedProps = ProductPageStyles & {
  products?: readonly RecommendedProduct[];
  /** The height of a page. Defaults to the window's height. */
  cardHeight?: number;
  refreshing?: boolean;
  renderProductItem?: (product: FeedItem, index: number) => ReactElement | null;
  renderListEmptyItem?: () => ReactNode;
};

/** Products recommended to the shopper, one per page. */
export function RecommendedProductCards({
  cardHeight,
  cardStyle,
  products = [],
  refreshFeed,
  refreshing,
  renderListEmptyItem,
  renderProductItem,
  useGradient,
}: ProductFeedProps & { refreshFeed?: () => void }): ReactNode {
  const { renderFeed } = useContext(FeedContext);
  const { height } = useWindowDimensions();
  const [, flatListRef] = useScrollToTop();
  const feed = {
    data: products,
    flatListRef,
    keyExtractor: ({ id, key }: RecommendedProduct) => key ?? id ?? '',
    renderItem: ({ index, item }: { index: number; item: RecommendedProduct }) =>
      renderProductItem ? (
        renderProductItem(item, index)
      ) : (
        <BlockBoundary key={item.key ?? item.id}>
          <ProductPage cardStyle={cardStyle} item={item} useGradient={useGradient} />
        </BlockBoundary>
      ),
  };
  if (renderFeed) return renderFeed(feed);
  return (
    <PagedList
      {...feed}
      empty={renderListEmptyItem?.()}
      height={cardHeight ?? height}
      onRefresh={refreshFeed}
      progressViewInset={40}
      refreshing={refreshing}
    />
  );
}
