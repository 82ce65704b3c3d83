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
import { useLasting } from '@/core/utilities/useLasting';
import { getHeight, noteHeight } from './knownHeights';
import type { Rows } from './rows';
import { WidgetGhost } from './WidgetGhost';

type Props = PropsWithChildren<{
  id: string;
  isWidget: boolean;
  /** Called when there is something to see. */
  onRender: () => void;
  onUse: () => void;
  /** The post's place in the feed, counted from 0. */
  place: number;
  rows: Rows;
}>;

/**
 * A post around which nothing jumps. If it was seen before, it keeps its room until all of it is there again. A widget
 * that was never seen is an outline until it has loaded, and so are the posts below it.
 */
export function SteadyPost({ children, id, isWidget, onRender, onUse, place, rows }: Props) {
  const list = useFlashListContext();
  const [room, setRoom] = useState(() => getHeight(id));
  const [isNew, setNew] = useState(isWidget && room === undefined);
  const [isEmpty, setEmpty] = useState(true);
  const isLate = useLasting(true, LATE_AFTER_MS);
  const { hasLoaded, wait } = useWaits();
  if (isNew && (hasLoaded || isLate)) setNew(false);
  // Whether it stands before the first post that is held back, is that post, or follows it. Which one that is changes
  // with each widget that loads, and need not render all posts again.
  const order = useSyncExternalStore(rows.watch, () => Math.sign(place - rows.getFirstHeld()));
  const isVisible = !isNew && order < 0;

  // Otherwise the post would lie over the next one for a moment.
  const moveOthers = useEffectEvent(() => list?.layout());
  useLayoutEffect(() => {
    if (!isNew) return;
    const letGo = rows.hold(place);
    return () => {
      letGo();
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
    // From now on the post may also become smaller.
    if (room && layout.height >= room) setRoom(undefined);
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!isNew) noteHeight(id, layout.height);
  };
  return (
    <View
      {...usedWithin(onUse)}
      onLayout={measure}
      style={isNew ? styles.outline : !isLate && { minHeight: room }}
    >
      {isNew && order <= 0 && <WidgetGhost count={order === 0 ? OUTLINES : 1} height={OUTLINE} />}
      {isWidget && isEmpty && room && !isLate ? <WidgetGhost height={room} /> : null}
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

/** After this time, no room is kept for parts that are still missing. */
const LATE_AFTER_MS = 3 * ONE_SECOND_IN_MS;
/** The height of the outline of a widget that was never seen. */
const OUTLINE = 420;
/** The outlines go on below the first such widget, over all posts that wait for it. */
const OUTLINES = 10;

const styles = StyleSheet.create({
  // The widget has its own height, and not yet its room.
  apart: { left: 0, position: 'absolute', right: 0, top: 0 },
  hidden: { opacity: 0 },
  outline: { height: OUTLINE },
});
