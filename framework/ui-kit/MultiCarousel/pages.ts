export type PagesInput = {
  /** The carousel's width. 0 until it has been measured. */
  width: number;
  itemCount: number;
  /** "auto" shows as many items as fit at `itemWidth`. With a fraction, a part of the next item is visible. */
  itemsPerPage?: 'auto' | number;
  itemWidth?: number;
  /** The visible width of the neighboring item, on both sides with `centerMode`. */
  peekSize?: number;
  centerMode?: boolean;
};

export type Pages = {
  width: number;
  itemWidth: number;
  /** The total width of all items. */
  rowWidth: number;
  pageCount: number;
  /** The distance from the start of a page to the start of the next. */
  pageWidth: number;
};

const ITEM_WIDTH = 175;

export function layOutPages({
  width,
  itemCount,
  itemsPerPage = 'auto',
  itemWidth: preferredWidth = ITEM_WIDTH,
  peekSize = 0,
  centerMode = false,
}: PagesInput): Pages {
  const isAuto = itemsPerPage === 'auto';
  const perPage = isAuto ? Math.floor(width / preferredWidth) : itemsPerPage > 0 ? itemsPerPage : 1;
  const itemsPerStep = Math.max(1, Math.floor(perPage));
  const availableWidth = width - peekSize * (centerMode ? 2 : 1);
  const itemWidth = isAuto ? preferredWidth : Math.max(0, availableWidth / perPage);
  return {
    width,
    itemWidth,
    rowWidth: itemWidth * itemCount,
    pageCount: Math.ceil(itemCount / itemsPerStep),
    pageWidth: itemWidth * itemsPerStep,
  };
}

/** Returns the page at a scroll position. At the end of the content it is the last page. */
export function getPageAt(x: number, contentWidth: number, { width, pageCount, pageWidth }: Pages): number {
  const lastPage = Math.max(0, pageCount - 1);
  if (Math.round(x + width) >= Math.round(contentWidth)) return lastPage;
  return Math.min(Math.max(0, Math.round(Math.round(x) / pageWidth)), lastPage);
}

/**
 * Returns the page that the back arrow leads to. If the row ends before its last pages would begin, these pages are
 * skipped.
 */
export function getPageBefore(page: number, x: number, pageWidth: number): number {
  // Positions that differ by less than a point count as equal.
  const startedPages = pageWidth > 0 ? Math.ceil((Math.round(x) - 1) / pageWidth) : 0;
  return Math.max(0, Math.min(page, startedPages) - 1);
}

const MIN_DRAG_DISTANCE = 80;
const MIN_DRAG_VELOCITY = 0.5;

type Drag = {
  /** The distance and velocity of the drag. Positive values lead to the next page. */
  distance: number;
  velocity: number;
  /** The current page at the start and at the end of the drag. */
  from: number;
  to: number;
  /** The page that the back arrow leads to from `from`. */
  previousPage: number;
  staysAtEnd?: boolean;
};

/**
 * Returns the page at which a drag ends. From the last page it wraps around to the first, unless `staysAtEnd` is set.
 */
export function getPageAfterDrag(
  { distance, velocity, from, to, previousPage, staysAtEnd }: Drag,
  pageCount: number,
): number {
  const isForward = distance > MIN_DRAG_DISTANCE || velocity > MIN_DRAG_VELOCITY;
  if (isForward && from < pageCount - 1) return Math.max(from + 1, to);
  if (isForward) return staysAtEnd ? from : 0;
  if (distance < -MIN_DRAG_DISTANCE || velocity < -MIN_DRAG_VELOCITY) return Math.min(previousPage, to);
  return from;
}
