import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import type { ProductFeedProps } from '@framework/engagement/containers/RecommendedProductCards';
import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import type { Product, ProductFetcher } from '../service/EngagementService';
import { type ScreenHandlers, TarvikContent, type TarvikDependencies } from './TarvikContent';
import { applyTransform, type TransformContent } from './useFeed';

export type TarvikTikTokProps = Omit<ScreenHandlers, 'handleShowStory'> &
  Omit<ProductFeedProps, 'products' | 'refreshing'> &
  Pick<FeedContextValue, 'feedsRef' | 'renderFeed' | 'renderListEmptyItem' | 'renderProductItem'> &
  Pick<EngagementProps, 'containerStyle'> & {
    /** `refresh` resolves to true if products were requested. */
    ref?: Ref<{ refresh: () => Promise<boolean> }>;
    canFetch?: boolean | (() => boolean | Promise<boolean>);
    /** The app's own selection of products, instead of the service's. */
    fetchContent?: ProductFetcher;
    transformContent?: TransformContent<Product>;
    /** Rendered while the products load. If false, the empty feed is shown. */
    renderGhost?: false | (() => ReactNode);
  };

/** A feed of products recommended to the shopper, one per page. It has nothing to do with TikTok. */
export function TarvikTikTok({
  dependencies,
  ref,
  ...props
}: TarvikTikTokProps & { dependencies: TarvikDependencies }) {
  const { canFetch = true, fetchContent, renderGhost, transformContent } = props;
  const { feedLoader } = dependencies;
  const [products, setProducts] = useState<readonly Product[]>([]);
  const [isRefreshing, setRefreshing] = useState(true);

  const loadProducts = async () => {
    const mayFetch = typeof canFetch === 'function' ? await canFetch() : canFetch;
    if (mayFetch) {
      const fallbackMessage = 'Setting original content as products';
      const showProducts = async (loaded: readonly Product[]) =>
        setProducts(await applyTransform(loaded, transformContent, 'TarvikTikTok', fallbackMessage));
      await feedLoader.fetchPersonalizedFeed(showProducts, fetchContent);
    }
    return mayFetch;
  };
  const refresh = () => loadProducts().finally(() => setRefreshing(false));
  const handleRefresh = () => {
    setRefreshing(true);
    refresh().catch(console.error);
  };
  useImperativeHandle(ref, () => ({ refresh }));
  const loadInitially = useEffectEvent(refresh);
  useEffect(() => void loadInitially().catch(console.error), []);

  const isWaiting = renderGhost !== false && isRefreshing && products.length === 0;
  const { renderFeed, renderListEmptyItem, renderProductItem } = props;
  return (
    <TarvikContent
      content={{
        aiFeed: true,
        cardHeight: props.cardHeight,
        cardStyle: props.cardStyle,
        containerStyle: props.containerStyle,
        json: AI_FEED,
        products,
        refreshControl: handleRefresh,
        refreshing: isRefreshing,
        useGradient: props.useGradient,
      }}
      context={{ feedsRef: props.feedsRef, renderFeed, renderListEmptyItem, renderProductItem }}
      handlers={props}
      isLoading={isWaiting}
      kind="feed"
      dependencies={dependencies}
      renderGhost={renderGhost || undefined}
    />
  );
}

const AI_FEED = { private_type: 'ai-feed' };
