import type { FeedContextValue, RenderFeed } from '@framework/engagement/containers/FeedContext';
import { PagedList } from '@framework/engagement/containers/PagedList';
import { feedHandlers } from '@framework/engagement/feedHandlers';
import { TarvikContent } from '@framework/engagement/feeds/TarvikContent';
import { applyTransform, type TransformContent } from '@framework/engagement/feeds/useFeed';
import { TarvikError, toErrorCode } from '@framework/engagement/service/TarvikError';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Product, ProductFetcher } from './FullEngagementService';
import { fetchRecommendedProducts } from './operations';
import { type ProductFeedProps, RecommendedProductCards } from './RecommendedProductCards';

type Props = Omit<ProductFeedProps, 'products'> &
  Partial<Pick<FeedContextValue, 'feedsRef' | 'renderFeed'>> & {
    /** `refresh` resolves to true if products were requested. */
    ref?: Ref<{ refresh: () => Promise<boolean> }>;
    canFetch?: boolean | (() => boolean | Promise<boolean>);
    /** The app's own selection of products, instead of the service's. */
    fetchContent?: ProductFetcher;
    transformContent?: TransformContent<Product>;
    /** Rendered while the products load. If false, the empty feed is shown. */
    renderGhost?: false | (() => ReactNode);
    /** The height of a page. Defaults to the window's height. */
    cardHeight?: number;
    renderListEmptyItem?: () => ReactNode;
  };

/** A feed of products recommended to the shopper, one per page. It has nothing to do with TikTok. */
export function TarvikTikTok(props: Props) {
  const { canFetch = true, feedsRef, fetchContent, ref, renderGhost } = props;
  const { height } = useWindowDimensions();
  const [products, setProducts] = useState<readonly Product[]>([]);
  const [isRefreshing, setRefreshing] = useState(true);

  const loadProducts = async () => {
    const mayFetch = typeof canFetch === 'function' ? await canFetch() : canFetch;
    if (!mayFetch) return false;
    try {
      const loaded = await fetchRecommendedProducts(fetchContent);
      if (!loaded.length) feedHandlers.handleError(TarvikError.EMPTY_FEED);
      const fallbackMessage = 'Setting original content as products';
      setProducts(await applyTransform(loaded, props.transformContent, 'TarvikTikTok', fallbackMessage));
    } catch (failure) {
      feedHandlers.handleError(toErrorCode(failure), failure);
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

  const renderPages: RenderFeed = (feed) => (
    <PagedList
      {...feed}
      empty={props.renderListEmptyItem?.()}
      height={props.cardHeight ?? height}
      onRefresh={handleRefresh}
      progressViewInset={40}
      refreshing={isRefreshing}
    />
  );

  return (
    <TarvikContent
      context={{ feedsRef, renderFeed: props.renderFeed ?? renderPages }}
      isLoading={renderGhost !== false && isRefreshing && products.length === 0}
      renderGhost={renderGhost || undefined}
    >
      <RecommendedProductCards {...props} products={products} />
    </TarvikContent>
  );
}
