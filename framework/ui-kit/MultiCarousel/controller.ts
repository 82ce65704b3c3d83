import type { RefObject } from 'react';
import type { FlatList } from 'react-native';
import { getPageBefore, type Pages } from './pages';

type ScrollOptions = { animated?: boolean };

/** Changes a carousel's pages from outside. The promises resolve when scrolling starts. */
export type CarouselController = {
  goTo: (page: number, options?: ScrollOptions) => Promise<void>;
  /** Wraps around from the last page to the first. Ignores arguments that are not options, such as a press event. */
  goToNext: (options?: unknown) => Promise<void>;
  goToPrev: (options?: unknown) => Promise<void>;
  /** Scrolls back to the start of the current page. */
  goToOrigin: (options?: ScrollOptions) => Promise<void>;
};

const isOptions = (value: unknown): value is ScrollOptions =>
  typeof value === 'object' && value !== null && 'animated' in value;

export function createController<T>(
  list: RefObject<FlatList<T> | null>,
  currentPage: number,
  /** The list's scroll position. */
  scrollX: RefObject<number>,
  { pageCount, pageWidth }: Pick<Pages, 'pageCount' | 'pageWidth'>,
): CarouselController {
  const goTo = async (page: number, { animated = true }: ScrollOptions = {}) =>
    list.current?.scrollToOffset({ animated, offset: page * pageWidth });
  const scrollToPage = (page: number, options: unknown) => goTo(page, isOptions(options) ? options : {});
  return {
    goTo,
    goToNext: (options) => scrollToPage(currentPage < pageCount - 1 ? currentPage + 1 : 0, options),
    goToPrev: (options) => scrollToPage(getPageBefore(currentPage, scrollX.current, pageWidth), options),
    goToOrigin: (options) => goTo(currentPage, options),
  };
}
