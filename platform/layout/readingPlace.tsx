import { useEffect, useId, useRef } from 'react';
import { View } from 'react-native';
import { getElement } from './getElement';
import type { PlaceProps, ReadAtProps, ScrolledPlaceProps } from './readingPlace.types';

/**
 * The place in the reading order at which the Tab key and a screen reader reach the part that `ReadAt` renders
 * elsewhere.
 */
export const ReadingPlace = (props: PlaceProps) => <View {...props} />;

/** A `ReadingPlace` inside a scroll view. Its children are for phones. */
export const ScrolledPlace = ({ ref }: ScrolledPlaceProps) => <ReadingPlace ref={ref} />;

const STOPS = 'a[href], button, iframe, input, select, textarea, [tabindex]';

const isSeen = (element: Element): boolean => element.checkVisibility({ visibilityProperty: true });

const isStop = (element: HTMLElement): boolean =>
  element.tabIndex >= 0 && !element.matches(':disabled') && !element.closest('[inert]') && isSeen(element);

function findNext(stops: readonly HTMLElement[], step: 1 | -1): HTMLElement | undefined {
  const { activeElement } = document;
  const at = activeElement instanceof HTMLElement ? stops.indexOf(activeElement) : -1;
  return at < 0 ? undefined : stops[at + step];
}

/** Returns the tab stops in the order of the DOM, and in the order with those of `part` moved to `place`. */
function listStops(place: Element, part: Element): [stops: HTMLElement[], order: HTMLElement[]] {
  const stops = [...document.querySelectorAll<HTMLElement>(STOPS)].filter(isStop);
  const others = stops.filter((stop) => !part.contains(stop));
  // Stops inside the place follow it as well, but also have the "contained by" flag.
  const isBelow = (stop: Element) => place.compareDocumentPosition(stop) === Node.DOCUMENT_POSITION_FOLLOWING;
  const first = others.findIndex(isBelow);
  const own = stops.filter((stop) => part.contains(stop));
  return [stops, others.toSpliced(first < 0 ? others.length : first, 0, ...own)];
}

export function ReadAt({ children, place, style }: ReadAtProps) {
  const id = useId();
  const part = useRef<View>(null);
  useEffect(() => {
    const [own, at] = [part, place].map(({ current }) => getElement(current));
    if (!own || !at) return;
    at.setAttribute('aria-owns', own.id);
    const goOn = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || event.defaultPrevented || !isSeen(at)) return;
      const [other, next] = listStops(at, own).map((stops) => findNext(stops, event.shiftKey ? -1 : 1));
      if (!next || next === other) return;
      event.preventDefault();
      next.focus();
    };
    document.addEventListener('keydown', goOn);
    return () => document.removeEventListener('keydown', goOn);
  }, [place]);
  return (
    <View id={id} ref={part} style={style}>
      {children}
    </View>
  );
}
