import { FILLING } from '@framework/engagement/render/placement';
import { measureSize } from '@platform/layout/measureSize';
import { useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, type View } from 'react-native';
import type { CarouselRecord } from './CarouselRecord';
import { getSlideSize } from './slides';

/** The width of the box in which a view with the props of `box` lies, once it is laid out. */
export function useRoom() {
  const [room, setRoom] = useState<number>();
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    if (ref.current) measureSize(ref.current, setRoom);
  }, []);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.width);
  return { box: { onLayout, ref, style: FILLING }, room };
}

/** The size of a carousel's slides, in the box in which the view with the props of `box` lies. */
export function useSlideSize(record: CarouselRecord) {
  const { width } = useWindowDimensions();
  const { box, room } = useRoom();
  return { box, size: getSlideSize(record, width, room) };
}
