import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import type { ProductFeedProps } from '@framework/engagement/containers/RecommendedProductCards';
import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import type { Product, ProductFetcher } from '../service/EngagementService';
import { type AppHandlers, useRendererHandlers } from './appHandlers';
import { FeedFrame } from './FeedFrame';
import type { FeedParts } from './FeedParts';
import { applyTransform, type TransformContent } from './transformContent';
import { useBootstrap } from './useBootstrap';
import { useDynamicData } from './useDynamicData';
import { type OwnReporters, useReporters } from './useReporters';

export type TarvikTikTokProps = Pick<AppHandlers, 'handleDeeplink'> &
  OwnReporters &
  Omit<ProductFeedProps, 'products' | 'refreshing'> &
  Pick<FeedContextValue, 'renderFeed' | 'renderListEmptyItem' | 'renderProductItem'> &
  Pick<EngagementProps, 'containerStyle'> & {
    /** `refresh` returns true if products were asked for. */
    ref?: Ref<{ refresh: () => Promise<boolean> }>;
    canFetch?: boolean | (() => boolean | Promise<boolean>);
    /** The app's own choice of products, in place of the service's. */
    fetchContent?: ProductFetcher;
    transformContent?: TransformContent<Product>;
    /** Drawn while the products load. With false, the empty feed is shown. */
    renderGhost?: false | (() => ReactNode);
  };

/** A feed of products that are recommended to the shopper. */
export function TarvikTikTok({ parts, ref, ...props }: TarvikTikTokProps & { parts: FeedParts }) {
  const { canFetch = true, fetchContent, renderGhost, transformContent } = props;
  const { EngagementComp, fetches, plausibleService, reporters, service } = parts;
  const [products, setProducts] = useState<readonly Product[]>([]);
  const [isRefreshing, setRefreshing] = useState(true);
  useReporters(reporters, 'feed', props);
  const isReady = useBootstrap(parts);
  const dynamicData = useDynamicData(service);
  const handlers = useRendererHandlers(plausibleService, props);

  const refresh = async () => {
    const mayFetch = typeof canFetch === 'function' ? await canFetch() : canFetch;
    if (mayFetch) {
      const show = async (found: readonly Product[]) =>
        setProducts(await applyTransform(found, transformContent));
      await fetches.fetchPersonalizedFeed(show, fetchContent);
    }
    setRefreshing(false);
    return mayFetch;
  };
  const pull = () => {
    setRefreshing(true);
    refresh();
  };
  useImperativeHandle(ref, () => ({ refresh }));
  const begin = useEffectEvent(refresh);
  useEffect(() => void begin(), []);

  const isWaiting = renderGhost !== false && isRefreshing && products.length === 0;
  const { renderFeed, renderListEmptyItem, renderProductItem } = props;
  return (
    <FeedFrame
      context={{ renderFeed, renderListEmptyItem, renderProductItem }}
      isLoading={!isReady || isWaiting}
      renderGhost={renderGhost || undefined}
    >
      <EngagementComp
        {...handlers}
        aiFeed
        cardHeight={props.cardHeight}
        cardStyle={props.cardStyle}
        containerStyle={props.containerStyle}
        dynamicData={dynamicData}
        json={AI_FEED}
        products={products}
        refreshControl={pull}
        refreshing={isRefreshing}
        useGradient={props.useGradient}
      />
    </FeedFrame>
  );
}

const AI_FEED = { private_type: 'ai-feed' };
