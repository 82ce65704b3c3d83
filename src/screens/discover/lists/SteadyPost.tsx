import { useReach } from '@platform/controls/reach';
import { usedWithin } from '@platform/controls/usedWithin';
import { LoadingContext, useLoadingParts } from '@platform/layout/loadingParts';
import { useFlashListContext } from '@shopify/flash-list';
import {
  type PropsWithChildren,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { getHeight, storeHeight } from './knownHeights';
import type { Rows } from './rows';
import { WidgetGhost } from './WidgetGhost';

type Props = PropsWithChildren<{
  id: string;
  isWidget: boolean;
  /** Called when the post has visible content. */
  onRender: () => void;
  onUse: () => void;
  /** The post's index in the feed. */
  index: number;
  rows: Rows;
}>;

/**
 * A post that loads without layout shifts. If it was seen before, its previous height is reserved until it has rendered
 * completely. A widget that was never seen shows a placeholder until it has loaded, and so do the posts below it.
 */
export function SteadyPost({ children, id, isWidget, onRender, onUse, index, rows }: Props) {
  const list = useFlashListContext();
  const [reservedHeight, setReservedHeight] = useState(() => getHeight(id));
  const [isNew, setNew] = useState(isWidget && reservedHeight === undefined);
  const [isEmpty, setEmpty] = useState(true);
  const isLate = useIsTrueFor(true, LATE_AFTER_MS);
  const { hasLoaded, registerLoading: wait } = useLoadingParts();
  if (isNew && (hasLoaded || isLate)) setNew(false);
  // Whether the post is before, at or after the first widget that hides the posts below it. Only the sign is selected,
  // so that most posts don't render again when that widget changes.
  const order = useSyncExternalStore(rows.watch, () => Math.sign(index - rows.getFirstHidden()));
  const isVisible = !isNew && order < 0;

  // Otherwise the post would overlap the next one for a moment.
  const updateListLayout = useEffectEvent(() => list?.layout());
  useLayoutEffect(() => {
    if (!isNew) return;
    const show = rows.hideFrom(index);
    return () => {
      show();
      updateListLayout();
    };
  }, [isNew, index, rows]);

  const reportRendered = useEffectEvent(onRender);
  useEffect(() => {
    if (!isVisible || isEmpty) return;
    rows.markVisible(index);
    reportRendered();
  }, [isEmpty, isVisible, index, rows]);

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
      {...usedWithin(onUse)}
      onLayout={measure}
      style={isNew ? styles.outline : !isLate && { minHeight: reservedHeight }}
    >
      {isNew && order <= 0 && (
        <WidgetGhost count={order === 0 ? PLACEHOLDER_COUNT : 1} height={PLACEHOLDER_HEIGHT} />
      )}
      {isWidget && isEmpty && reservedHeight && !isLate ? <WidgetGhost height={reservedHeight} /> : null}
      <View
        {...useReach(isVisible)}
        onLayout={measureContent}
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[!isVisible && styles.hidden, isNew && styles.apart]}
      >
        <LoadingContext value={wait}>{children}</LoadingContext>
      </View>
    </View>
  );
}

/** After this time, no height is reserved for content that is still missing. */
const LATE_AFTER_MS = 3 * ONE_SECOND_IN_MS;
/** The height of the placeholder of a widget that was never seen. */
const PLACEHOLDER_HEIGHT = 420;
/** The first such widget also renders placeholders for the posts below it, which wait for it. */
const PLACEHOLDER_COUNT = 10;

const styles = StyleSheet.create({
  // Absolute, so that the widget has its own height instead of the placeholder's.
  apart: { left: 0, position: 'absolute', right: 0, top: 0 },
  hidden: { opacity: 0 },
  outline: { height: PLACEHOLDER_HEIGHT },
});
