import { getHorizontalInsets, getSideInsets, toNumber } from '@framework/engagement/render/insets';
import { FULL_WIDTH } from '@framework/engagement/render/placement';
import type { Pages } from '@framework/ui-kit/MultiCarousel/pages';
import { measureSize } from '@platform/layout/measureSize';
import { useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, type View } from 'react-native';
import type { CarouselRecord } from './CarouselRecord';

/** The width of a carousel and its slides. `overhang` is how far slides remain visible beyond its edges. */
export type SlideSize = {
  sliderWidth: number;
  slideWidth: number;
  /** The space between two slides. */
  gap: number;
  overhang: { left: number; right: number };
};

/**
 * Returns the size of a carousel's slides. Until the available width is measured, it is derived from the width of the
 * parent or the window.
 */
export function getSlideSize(
  { cardContainerStyle, containerStyle, options, parentWidth }: CarouselRecord,
  windowWidth: number,
  availableWidth?: number,
): SlideSize {
  const { itemHorizontalPaddingPercent, itemWidthPercent } = options ?? {};
  const parentContentWidth = toNumber(parentWidth);
  // `parentWidth` already excludes the card's insets.
  const styles = [containerStyle, parentContentWidth ? undefined : cardContainerStyle].map((style) =>
    StyleSheet.flatten(style),
  );
  const overhang = getSideInsets(...styles);
  const sliderWidth = availableWidth
    ? availableWidth - getHorizontalInsets(styles[0])
    : (parentContentWidth || windowWidth) - overhang.left - overhang.right;
  return {
    gap: toNumber(itemHorizontalPaddingPercent),
    overhang,
    slideWidth: Math.round((sliderWidth * (toNumber(itemWidthPercent) || 100)) / 100),
    sliderWidth,
  };
}

/** The number of cloned slides at either end of a looping carousel. */
const CLONE_COUNT = 3;

type Row = SlideSize & {
  count: number;
  alignment?: string;
  /** Inactive slides have a different style, so every slide must be able to reach the active position. */
  hasActiveStyle: boolean;
  isLooped: boolean;
  /** The row can stop between slides. */
  hasFreeScroll: boolean;
};

type RowLayout = {
  cloneCount: number;
  paddingLeft: number;
  paddingRight: number;
  pages: Pages;
};

/** Calculates the layout of the row. Slide n is active at the scroll offset n × page width. */
export function layOutRow(row: Row): RowLayout {
  const { alignment, count, gap, overhang, slideWidth, sliderWidth } = row;
  const cloneCount = row.isLooped && count > 1 ? CLONE_COUNT : 0;
  const freeWidth = row.hasFreeScroll ? 0 : Math.max(0, sliderWidth - slideWidth);
  const spaceBefore = alignment === 'center' ? freeWidth / 2 : alignment === 'end' ? freeWidth : 0;
  // Without an active style, the last slide stops at the opposite edge.
  const spaceAfter = alignment === 'center' || row.hasActiveStyle ? freeWidth - spaceBefore : 0;
  const paddingLeft = overhang.left + spaceBefore;
  const paddingRight = overhang.right + spaceAfter;
  const pageWidth = slideWidth + gap;
  const pageCount = count + 2 * cloneCount;
  return {
    cloneCount,
    paddingLeft,
    paddingRight,
    pages: {
      itemWidth: pageWidth,
      pageCount,
      pageWidth,
      rowWidth: paddingLeft + pageCount * pageWidth - gap + paddingRight,
      width: overhang.left + sliderWidth + overhang.right,
    },
  };
}

/** Returns the index of the slide at a position in the row, which may contain a clone. */
export const getSlideIndex = (position: number, count: number, cloneCount: number): number =>
  (((position - cloneCount) % count) + count) % count;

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
