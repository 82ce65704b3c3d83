import { getHorizontalInsets, getSideInsets, toNumber } from '@framework/engagement/render/insets';
import type { Pages } from '@framework/ui-kit/MultiCarousel/pages';
import { StyleSheet } from 'react-native';
import type { CarouselRecord } from './CarouselRecord';

/** The width of a carousel and of its slides, and how far slides remain visible beyond the carousel's edges. */
export type SlideSize = {
  sliderWidth: number;
  slideWidth: number;
  /** The space between two slides. */
  gap: number;
  overhang: { left: number; right: number };
};

/**
 * Returns the size of a carousel's slides in a box of the given width. Without one, it is derived from the parent or
 * the window.
 */
export function getSlideSize(
  { cardContainerStyle, containerStyle, options, parentWidth }: CarouselRecord,
  windowWidth: number,
  boxWidth?: number,
): SlideSize {
  const { itemHorizontalPaddingPercent, itemWidthPercent } = options ?? {};
  const room = toNumber(parentWidth);
  // `parentWidth` already excludes the card's insets.
  const styles = [containerStyle, room ? undefined : cardContainerStyle].map((style) =>
    StyleSheet.flatten(style),
  );
  const overhang = getSideInsets(...styles);
  const sliderWidth = boxWidth
    ? boxWidth - getHorizontalInsets(styles[0])
    : (room || windowWidth) - overhang.left - overhang.right;
  return {
    gap: toNumber(itemHorizontalPaddingPercent),
    overhang,
    slideWidth: Math.round((sliderWidth * (toNumber(itemWidthPercent) || 100)) / 100),
    sliderWidth,
  };
}

/** The number of copied slides at either end of an endless row. */
const COPIES = 3;

type Row = SlideSize & {
  count: number;
  alignment?: string;
  /** Inactive slides have a different style, so every slide must be able to reach the active position. */
  hasActiveStyle: boolean;
  isEndless: boolean;
  /** The row can stop between slides. */
  isFree: boolean;
};

type RowLayout = {
  copies: number;
  paddingLeft: number;
  paddingRight: number;
  pages: Pages;
};

/** Calculates the layout of the row. Slide n is active at the scroll offset n × page width. */
export function layOutRow(row: Row): RowLayout {
  const { alignment, count, gap, overhang, slideWidth, sliderWidth } = row;
  const copies = row.isEndless && count > 1 ? COPIES : 0;
  const room = row.isFree ? 0 : Math.max(0, sliderWidth - slideWidth);
  const before = alignment === 'center' ? room / 2 : alignment === 'end' ? room : 0;
  // A plain row that starts at one edge ends at the other.
  const after = alignment === 'center' || row.hasActiveStyle ? room - before : 0;
  const paddingLeft = overhang.left + before;
  const paddingRight = overhang.right + after;
  const pageWidth = slideWidth + gap;
  const pageCount = count + 2 * copies;
  return {
    copies,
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

/** Returns the index of the slide at a position in the row, which may contain a copy. */
export const getSlideAt = (place: number, count: number, copies: number): number =>
  (((place - copies) % count) + count) % count;
