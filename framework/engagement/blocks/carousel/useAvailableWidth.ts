import { FILLING } from '@framework/engagement/render/placement';
import { measureSize } from '@platform/layout/measureSize';
import { useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, type View } from 'react-native';
import type { CarouselRecord } from './CarouselRecord';
import { getSlideSize } from './slides';

/** Measures the width available to a view. Spread `box` on that view; `room` is undefined until layout. */
export function useAvailableWidth() {
  const [room, setRoom] = useState<number>();
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    if (ref.current) measureSize(ref.current, setRoom);
  }, []);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.width);
  return { box: { onLayout, ref, style: FILLING }, room };
}

/** Returns the size of a carousel's slides. Spread `box` on the view around the carousel. */
export function useSlideSize(record: CarouselRecord) {
  const { width } = useWindowDimensions();
  const { box, room } = useAvailableWidth();
  return { box, size: getSlideSize(record, width, room) };
}
