import { getInteractionProps } from '@platform/controls/interactionProps';
import { useInertUnless } from '@platform/controls/useInertUnless';
import { LoadingContext, useDescendantsLoading } from '@platform/layout/loadingContext';
import { useFlashListContext } from '@shopify/flash-list';
import {
  createContext,
  type PropsWithChildren,
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { PostGhost } from './PostGhost';
import { getHeight, storeHeight } from './postHeights';

type HiddenPostsState = {
  /** The index of the first hidden post, or `Infinity`. */
  firstHidden: number;
  /** Hides the posts from this index on. Returns the function that shows them again. */
  hideFrom: (index: number) => () => void;
};

const HiddenPostsContext = createContext<HiddenPostsState>({
  firstHidden: Number.POSITIVE_INFINITY,
  hideFrom: () => () => {},
});

/**
 * Tracks which posts of a feed are hidden. A post with a published page may become as high as the screen, or stay
 * empty. If it was never seen, the posts below it are loaded, but stay hidden until their position is final.
 */
export function HiddenPostsProvider({ children }: PropsWithChildren) {
  const [loadingIndexes, setLoadingIndexes] = useState<readonly number[]>([]);
  const hideFrom = (index: number) => {
    setLoadingIndexes((indexes) => [...indexes, index]);
    return () => setLoadingIndexes((indexes) => indexes.filter((loadingIndex) => loadingIndex !== index));
  };
  return (
    <HiddenPostsContext value={{ firstHidden: Math.min(...loadingIndexes), hideFrom }}>
      {children}
    </HiddenPostsContext>
  );
}

type Props = PropsWithChildren<{
  id: string;
  /** Whether the post contains a published page, which loads after the post. */
  containsPage: boolean;
  onInteraction: () => void;
  /** Called when the post is neither empty nor hidden. */
  onVisible: () => void;
  /** The post's index in the feed. */
  index: number;
  /** Whether the posts below wait for this one. They don't if the shopper may be reading one of them. */
  hidesPostsBelow: boolean;
}>;

/**
 * A post that loads without layout shifts. If it was seen before, its previous height is reserved until it has rendered
 * completely. Otherwise, a post with a published page shows a skeleton until it has loaded, as do the posts below it.
 */
export function StablePost(props: Props) {
  const { children, id, containsPage, onInteraction, onVisible, index, hidesPostsBelow } = props;
  const list = useFlashListContext();
  const [reservedHeight, setReservedHeight] = useState(() => getHeight(id));
  const [isNew, setNew] = useState(containsPage && reservedHeight === undefined);
  const [isEmpty, setEmpty] = useState(true);
  const isLate = useIsTrueFor(true, LATE_AFTER_MS);
  const { hasLoaded, registerLoading } = useDescendantsLoading();
  if (isNew && (hasLoaded || isLate)) setNew(false);
  const { firstHidden, hideFrom } = use(HiddenPostsContext);
  const isVisible = !isNew && index < firstHidden;
  const reportVisible = useEffectEvent(onVisible);
  useEffect(() => {
    if (isVisible && !isEmpty) reportVisible();
  }, [isEmpty, isVisible]);

  useLayoutEffect(() => {
    if (!isNew) return;
    const showPostsBelow = hidesPostsBelow ? hideFrom(index) : undefined;
    return () => {
      showPostsBelow?.();
      // Otherwise the post would overlap the next one for a moment.
      list?.layout();
    };
  }, [hideFrom, hidesPostsBelow, index, isNew, list]);

  const measureContent = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height > 0) setEmpty(false);
    // From now on the post may also shrink.
    if (reservedHeight && layout.height >= reservedHeight) setReservedHeight(undefined);
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!isNew) storeHeight(id, layout.height);
  };
  return (
    <View
      {...getInteractionProps(onInteraction)}
      onLayout={measure}
      style={isNew ? styles.skeleton : !isLate && { minHeight: reservedHeight }}
    >
      {isNew && index <= firstHidden && (
        <PostGhost count={hidesPostsBelow ? SKELETON_COUNT : 1} height={SKELETON_HEIGHT} />
      )}
      {containsPage && isEmpty && reservedHeight && !isLate ? <PostGhost height={reservedHeight} /> : null}
      <View
        {...useInertUnless(isVisible)}
        onLayout={measureContent}
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[!isVisible && styles.hidden, isNew && styles.detached]}
      >
        <LoadingContext value={registerLoading}>{children}</LoadingContext>
      </View>
    </View>
  );
}

/** After this time, no height is reserved for content that is still missing. */
const LATE_AFTER_MS = 3 * ONE_SECOND_IN_MS;
/** The height of the skeleton of a post that was never seen. */
const SKELETON_HEIGHT = 420;
/** The first such post also renders skeletons for the posts below it, which wait for it. */
const SKELETON_COUNT = 10;

const styles = StyleSheet.create({
  // Absolute, so that the content has its own height instead of the skeleton's.
  detached: { left: 0, position: 'absolute', right: 0, top: 0 },
  hidden: { opacity: 0 },
  skeleton: { height: SKELETON_HEIGHT },
});
