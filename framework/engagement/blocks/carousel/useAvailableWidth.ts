import { FULL_WIDTH } from '@framework/engagement/render/placement';
import { measureSize } from '@platform/layout/measureSize';
import { useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, type View } from 'react-native';
import type { CarouselRecord } from './CarouselRecord';
import { getSlideSize } from './slides';

/** Measures the width available to the view with `viewProps`. `availableWidth` is undefined until layout. */
export function useAvailableWidth() {
  const [availableWidth, setAvailableWidth] = useState<number>();
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    if (ref.current) measureSize(ref.current, setAvailableWidth);
  }, []);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setAvailableWidth(nativeEvent.layout.width);
  return { viewProps: { onLayout, ref, style: FULL_WIDTH }, availableWidth };
}

/** Returns the size of a carousel's slides. Spread `viewProps` on the carousel's parent. */
export function useSlideSize(record: CarouselRecord) {
  const { width } = useWindowDimensions();
  const { viewProps, availableWidth } = useAvailableWidth();
  return { viewProps, size: getSlideSize(record, width, availableWidth) };
}
