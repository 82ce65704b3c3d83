import { useReach } from '@platform/controls/reach';
import { usedWithin } from '@platform/controls/usedWithin';
import { useWaits, Waits } from '@platform/layout/waits';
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
import { getHeight, noteHeight } from './knownHeights';
import type { Rows } from './rows';
import { WidgetGhost } from './WidgetGhost';

type Props = PropsWithChildren<{
  id: string;
  isWidget: boolean;
  /** Called when the post has visible content. */
  onRender: () => void;
  onUse: () => void;
  /** The post's index in the feed. */
  place: number;
  rows: Rows;
}>;

/**
 * A post that loads without layout shifts. If it was seen before, its previous height is reserved until it has rendered
 * completely. A widget that was never seen shows a placeholder until it has loaded, and so do the posts below it.
 */
export function SteadyPost({ children, id, isWidget, onRender, onUse, place, rows }: Props) {
  const list = useFlashListContext();
  const [reservedHeight, setReservedHeight] = useState(() => getHeight(id));
  const [isNew, setNew] = useState(isWidget && reservedHeight === undefined);
  const [isEmpty, setEmpty] = useState(true);
  const isLate = useIsTrueFor(true, LATE_AFTER_MS);
  const { hasLoaded, wait } = useWaits();
  if (isNew && (hasLoaded || isLate)) setNew(false);
  // Whether the post is before, at or after the first widget that holds back posts. Which widget that is changes with
  // each one that loads, but that need not render all posts again.
  const order = useSyncExternalStore(rows.watch, () => Math.sign(place - rows.getFirstHeld()));
  const isVisible = !isNew && order < 0;

  // Otherwise the post would overlap the next one for a moment.
  const moveOthers = useEffectEvent(() => list?.layout());
  useLayoutEffect(() => {
    if (!isNew) return;
    const release = rows.hold(place);
    return () => {
      release();
      moveOthers();
    };
  }, [isNew, place, rows]);

  const reportRendered = useEffectEvent(onRender);
  useEffect(() => {
    if (!isVisible || isEmpty) return;
    rows.noteShown(place);
    reportRendered();
  }, [isEmpty, isVisible, place, rows]);

  const measureContent = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height > 0) setEmpty(false);
    // From now on the post may also shrink.
    if (reservedHeight && layout.height >= reservedHeight) setReservedHeight(undefined);
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!isNew) noteHeight(id, layout.height);
  };
  return (
    <View
      {...usedWithin(onUse)}
      onLayout={measure}
      style={isNew ? styles.outline : !isLate && { minHeight: reservedHeight }}
    >
      {isNew && order <= 0 && <WidgetGhost count={order === 0 ? OUTLINES : 1} height={OUTLINE} />}
      {isWidget && isEmpty && reservedHeight && !isLate ? <WidgetGhost height={reservedHeight} /> : null}
      <View
        {...useReach(isVisible)}
        onLayout={measureContent}
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[!isVisible && styles.hidden, isNew && styles.apart]}
      >
        <Waits value={wait}>{children}</Waits>
      </View>
    </View>
  );
}

/** After this time, no height is reserved for content that is still missing. */
const LATE_AFTER_MS = 3 * ONE_SECOND_IN_MS;
/** The height of the placeholder of a widget that was never seen. */
const OUTLINE = 420;
/** The first such widget also renders placeholders for the posts below it, which wait for it. */
const OUTLINES = 10;

const styles = StyleSheet.create({
  // Absolute, so that the widget has its own height instead of the placeholder's.
  apart: { left: 0, position: 'absolute', right: 0, top: 0 },
  hidden: { opacity: 0 },
  outline: { height: OUTLINE },
});
