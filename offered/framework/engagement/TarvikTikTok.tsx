import { feedHandlers } from '@framework/engagement/feedHandlers';
import type { RenderFeed } from '@framework/engagement/feeds/FeedContext';
import { PagedList } from '@framework/engagement/feeds/PagedList';
import { TarvikContent } from '@framework/engagement/feeds/TarvikContent';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Product, ProductFetcher } from './FullEngagementService';
import { fetchRecommendedProducts } from './operations';
import { type ProductFeedProps, RecommendedProductCards } from './RecommendedProductCards';

type Props = Omit<ProductFeedProps, 'products'> & {
  renderFeed?: RenderFeed;
  /** `refresh` resolves to true if products were requested. */
  ref?: Ref<{ refresh: () => Promise<boolean> }>;
  canFetch?: boolean | (() => boolean | Promise<boolean>);
  /** The app's own selection of products, instead of the service's. */
  fetchContent?: ProductFetcher;
  transformContent?: (products: readonly Product[]) => readonly Product[] | Promise<readonly Product[]>;
  /** Rendered while the products load. If false, the empty feed is shown. */
  renderGhost?: false | (() => ReactNode);
  /** The height of a page. Defaults to the window's height. */
  cardHeight?: number;
  renderListEmptyItem?: () => ReactNode;
};

/** Returns the products as the app changes them, or unchanged if that fails. */
async function transform(products: readonly Product[], transformContent: Props['transformContent']) {
  try {
    return transformContent ? await transformContent(products) : products;
  } catch (failure) {
    console.error("Error transforming 'TarvikTikTok' content. Setting original content as products", failure);
    return products;
  }
}

/** A feed of products recommended to the shopper, one per page. It has nothing to do with TikTok. */
export function TarvikTikTok(props: Props) {
  const { canFetch = true, fetchContent, ref, renderGhost, transformContent } = props;
  const { height } = useWindowDimensions();
  const [products, setProducts] = useState<readonly Product[]>([]);
  const [isRefreshing, setRefreshing] = useState(true);

  const loadProducts = async () => {
    const mayFetch = typeof canFetch === 'function' ? await canFetch() : canFetch;
    if (!mayFetch) return false;
    try {
      const loaded = await fetchRecommendedProducts(fetchContent);
      setProducts(await transform(loaded, transformContent));
    } catch (failure) {
      feedHandlers.handleError(failure);
    }
    return true;
  };
  const refresh = () => loadProducts().finally(() => setRefreshing(false));
  const handleRefresh = () => {
    setRefreshing(true);
    refresh().catch(console.error);
  };
  useImperativeHandle(ref, () => ({ refresh }));
  const loadInitially = useEffectEvent(refresh);
  useEffect(() => void loadInitially().catch(console.error), []);

  const renderPages: RenderFeed = (feed) =>
    feed.data.length > 0 ? (
      <PagedList
        {...feed}
        height={props.cardHeight ?? height}
        onRefresh={handleRefresh}
        progressViewInset={40}
        refreshing={isRefreshing}
      />
    ) : (
      props.renderListEmptyItem?.()
    );

  return (
    <TarvikContent
      context={{ renderFeed: props.renderFeed ?? renderPages }}
      isLoading={renderGhost !== false && isRefreshing && products.length === 0}
      renderGhost={renderGhost || undefined}
    >
      <RecommendedProductCards {...props} products={products} />
    </TarvikContent>
  );
}
