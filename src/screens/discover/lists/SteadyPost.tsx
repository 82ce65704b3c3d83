import { usedWithin } from '@platform/usedWithin';
import { watchHeight } from '@platform/watchHeight';
import { useFlashListContext } from '@shopify/flash-list';
import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { getHeight, noteHeight } from './knownHeights';
import { ArrivalContext, useFilling } from './useFilling';
import { useIsLate } from './useIsLate';
import { WidgetGhost } from './WidgetGhost';

type Props = PropsWithChildren<{
  id: string;
  /** Whether the post is a widget for which the posts below it wait. */
  isFilling: boolean;
  isWidget: boolean;
  /** Called when there is something to see. */
  onDraw: () => void;
  /** Called when a widget has its height, or when it takes too long. */
  onFill: () => void;
  onLate: () => void;
  onUse: () => void;
}>;

/** The height of the outline in place of a widget that was never seen before. */
const OUTLINE = 420;

/** A post that was seen before keeps its room until all of it is there again: what lies around it must not jump. */
export function SteadyPost({ children, id, isFilling, isWidget, onDraw, onFill, onLate, onUse }: Props) {
  const list = useFlashListContext();
  const content = useRef<View>(null);
  const [room, setRoom] = useState(() => (isFilling ? OUTLINE : getHeight(id)));
  const [isEmpty, setEmpty] = useState(isWidget);
  const isLate = useIsLate();
  const noteArrival = useFilling(isFilling, () => {
    setRoom(undefined);
    onFill();
  });
  const tellLate = useEffectEvent(() => isFilling && onLate());
  useEffect(() => {
    if (isLate) tellLate();
  }, [isLate]);
  const fill = useEffectEvent(() => {
    setEmpty(false);
    // Otherwise the post would lie over the next one for a moment.
    list?.layout();
  });
  const measureContent = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height > 0) {
      setEmpty(false);
      onDraw();
      noteArrival();
    }
    // From now on the post may also become smaller.
    if (!isFilling && room && layout.height >= room) setRoom(undefined);
  };
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Under another screen the post has no size.
    if (layout.width > 0 && !isFilling) noteHeight(id, layout.height);
  };
  useEffect(() => (content.current ? watchHeight(content.current, fill) : undefined), []);
  return (
    <View {...usedWithin(onUse)} onLayout={measure} style={!isLate && { minHeight: room }}>
      {isEmpty && room && !isLate ? <WidgetGhost height={room} /> : null}
      <View onLayout={measureContent} ref={content}>
        <ArrivalContext value={noteArrival}>{children}</ArrivalContext>
      </View>
    </View>
  );
}
