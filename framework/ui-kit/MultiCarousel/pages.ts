export type PagesInput = {
  /** Of the carousel; 0 until it has been measured. */
  width: number;
  itemCount: number;
  /** As many as fit at `itemWidth`, or a number of them: a fraction shows a part of the next. */
  itemsPerPage?: 'auto' | number;
  itemWidth?: number;
  /** The room left for the edge of the neighbouring item, on both sides with `centerMode`. */
  peekSize?: number;
  centerMode?: boolean;
};

export type Pages = {
  width: number;
  itemWidth: number;
  /** Of all items together. */
  rowWidth: number;
  pageCount: number;
  /** From the start of a page to that of the next. */
  pageWidth: number;
};

const ITEM_WIDTH = 175;

export function layOutPages({
  width,
  itemCount,
  itemsPerPage = 'auto',
  itemWidth: givenWidth = ITEM_WIDTH,
  peekSize = 0,
  centerMode = false,
}: PagesInput): Pages {
  const isAuto = itemsPerPage === 'auto';
  const perPage = isAuto ? Math.floor(width / givenWidth) : itemsPerPage > 0 ? itemsPerPage : 1;
  const wholePerPage = Math.max(1, Math.floor(perPage));
  const free = width - peekSize * (centerMode ? 2 : 1);
  const itemWidth = isAuto ? givenWidth : Math.max(0, free / perPage);
  return {
    width,
    itemWidth,
    rowWidth: itemWidth * itemCount,
    pageCount: Math.ceil(itemCount / wholePerPage),
    pageWidth: itemWidth * wholePerPage,
  };
}

/** The page at a scroll position: the last one as soon as the end of the content can be seen. */
export function getPageAt(x: number, contentWidth: number, { width, pageCount, pageWidth }: Pages): number {
  const lastPage = Math.max(0, pageCount - 1);
  if (Math.round(x + width) >= Math.round(contentWidth)) return lastPage;
  return Math.min(Math.max(0, Math.round(Math.round(x) / pageWidth)), lastPage);
}

/**
 * Where the way back leads from a page on show at a scroll position. The row may end before its last pages would begin:
 * these are left out.
 */
export function getPageBefore(page: number, x: number, pageWidth: number): number {
  // Places within a point of each other are one.
  const begun = pageWidth > 0 ? Math.ceil((Math.round(x) - 1) / pageWidth) : 0;
  return Math.max(0, Math.min(page, begun) - 1);
}

const FAR = 80;
const FAST = 0.5;

type Drag = {
  /** How far the list has moved under the finger, and how fast that was: both in its own direction. */
  distance: number;
  velocity: number;
  /** On show when the drag began, and when it ended. */
  from: number;
  to: number;
  /** Where the way back leads from the first of these. */
  before: number;
  staysAtEnd?: boolean;
};

/** The page at which a drag leaves the carousel. From the last one it goes on to the first, if it may. */
export function getPageAfterDrag(
  { distance, velocity, from, to, before, staysAtEnd }: Drag,
  pageCount: number,
): number {
  const isForward = distance > FAR || velocity > FAST;
  if (isForward && from < pageCount - 1) return Math.max(from + 1, to);
  if (isForward) return staysAtEnd ? from : 0;
  if (distance < -FAR || velocity < -FAST) return Math.min(before, to);
  return from;
}
