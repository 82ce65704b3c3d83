import type { RefObject } from 'react';
import type { FlatList } from 'react-native';
import { getPageBefore, type Pages } from './pages';

type TurnOptions = { animated?: boolean };

/** Changes a carousel's pages from outside. The promises resolve once the list has been told to scroll. */
export type CarouselController = {
  goTo: (page: number, options?: TurnOptions) => Promise<void>;
  /** Wraps around from the last page to the first. Ignores arguments that are not options, such as a press event. */
  goToNext: (options?: unknown) => Promise<void>;
  goToPrev: (options?: unknown) => Promise<void>;
  /** Scrolls back to the start of the current page. */
  goToOrigin: (options?: TurnOptions) => Promise<void>;
};

const isOptions = (value: unknown): value is TurnOptions =>
  typeof value === 'object' && value !== null && 'animated' in value;

export function createController<T>(
  list: RefObject<FlatList<T> | null>,
  shown: number,
  /** The list's scroll position. */
  place: RefObject<number>,
  { pageCount, pageWidth }: Pick<Pages, 'pageCount' | 'pageWidth'>,
): CarouselController {
  const goTo = async (page: number, { animated = true }: TurnOptions = {}) =>
    list.current?.scrollToOffset({ animated, offset: page * pageWidth });
  const turnTo = (page: number, options: unknown) => goTo(page, isOptions(options) ? options : {});
  return {
    goTo,
    goToNext: (options) => turnTo(shown < pageCount - 1 ? shown + 1 : 0, options),
    goToPrev: (options) => turnTo(getPageBefore(shown, place.current, pageWidth), options),
    goToOrigin: (options) => goTo(shown, options),
  };
}
