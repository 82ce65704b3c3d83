import { watchHeight } from '@platform/watchHeight';
import { useFlashListContext } from '@shopify/flash-list';
import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getHeight, noteHeight } from './knownHeights';
import { WidgetGhost } from './WidgetGhost';

type Props = PropsWithChildren<{ id: string; isWidget: boolean }>;

/** A post that was seen before keeps its room until all of it is there again: what lies around it must not jump. */
export function SteadyPost({ children, id, isWidget }: Props) {
  const list = useFlashListContext();
  const content = useRef<View>(null);
  const [room, setRoom] = useState(() => getHeight(id));
  const [isEmpty, setEmpty] = useState(isWidget);
  useEffect(() => {
    const timer = setTimeout(() => setRoom(undefined), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  const fill = useEffectEvent(() => {
    setEmpty(false);
    // Otherwise the post would lie over the next one for a moment.
    list?.layout();
  });
  const note = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Under another screen it has no size.
    if (layout.width > 0) noteHeight(id, layout.height);
  };
  useEffect(() => (content.current ? watchHeight(content.current, fill) : undefined), []);
  return (
    <View onLayout={note} style={{ minHeight: room }}>
      {isEmpty && room ? <WidgetGhost height={room} /> : null}
      <View onLayout={({ nativeEvent }) => nativeEvent.layout.height > 0 && setEmpty(false)} ref={content}>
        {children}
      </View>
    </View>
  );
}

/** By then a widget that takes less room than before has nothing more to come. */
const PATIENCE_MS = 3 * ONE_SECOND_IN_MS;
