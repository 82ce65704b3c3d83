import { type ReactNode, useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import { BlockBoundary } from '../render/BlockBoundary';
import { FeedContext } from './FeedContext';
import { PagedList } from './PagedList';
import { ProductPage, type ProductPageStyles, type RecommendedProduct } from './ProductPage';
import { useScrollToTop } from './useScrollToTop';

export type ProductFeedProps = ProductPageStyles & {
  products?: readonly RecommendedProduct[];
  /** The height of a page. Defaults to the window's height. */
  cardHeight?: number;
  refreshing?: boolean;
};

/** Products recommended to the shopper, one per page. */
export function RecommendedProductCards({
  cardHeight,
  cardStyle,
  products = [],
  refreshFeed,
  refreshing,
  useGradient,
}: ProductFeedProps & { refreshFeed?: () => void }): ReactNode {
  const { renderFeed, renderListEmptyItem, renderProductItem } = useContext(FeedContext);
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
