import { FeedContext } from '@framework/engagement/feeds/FeedContext';
import type { EngagementBlock } from '@framework/engagement/records';
import { BlockBoundary } from '@framework/engagement/render/BlockBoundary';
import { type ReactElement, type ReactNode, useContext } from 'react';
import { ProductPage, type ProductPageStyles, type RecommendedProduct } from './ProductPage';

export type ProductFeedProps = ProductPageStyles & {
  products?: readonly RecommendedProduct[];
  renderProductItem?: (product: EngagementBlock, index: number) => ReactElement | null;
};

/** Products recommended to the shopper, one per page. */
export function RecommendedProductCards({
  cardStyle,
  products = [],
  renderProductItem,
  useGradient,
}: ProductFeedProps): ReactNode {
  const { renderFeed } = useContext(FeedContext);
  return renderFeed({
    data: products,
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
