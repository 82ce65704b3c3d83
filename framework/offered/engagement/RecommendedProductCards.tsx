import { FeedContext, type FeedItem } from '@framework/engagement/containers/FeedContext';
import { useScrollToTop } from '@framework/engagement/containers/useScrollToTop';
import { BlockBoundary } from '@framework/engagement/render/BlockBoundary';
import { type ReactElement, type ReactNode, useContext } from 'react';
import { ProductPage, type ProductPageStyles, type RecommendedProduct } from './ProductPage';

export type ProductFeedProps = ProductPageStyles & {
  products?: readonly RecommendedProduct[];
  renderProductItem?: (product: FeedItem, index: number) => ReactElement | null;
};

/** Products recommended to the shopper, one per page. */
export function RecommendedProductCards({
  cardStyle,
  products = [],
  renderProductItem,
  useGradient,
}: ProductFeedProps): ReactNode {
  const { renderFeed } = useContext(FeedContext);
  const [, flatListRef] = useScrollToTop();
  return renderFeed({
    data: products,
    flatListRef,
    keyExtractor: ({ id, key }) => key ?? id ?? '',
    renderItem: ({ index, item }) =>
      renderProductItem ? (
        renderProductItem(item, index)
      ) : (
        <BlockBoundary key={item.key ?? item.id}>
          <ProductPage cardStyle={cardStyle} item={item} useGradient={useGradient} />
        </BlockBoundary>
      ),
  });
}
