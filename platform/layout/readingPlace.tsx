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

const TAB_STOPS = 'a[href], button, iframe, input, select, textarea, [tabindex]';

const isVisible = (element: Element): boolean => element.checkVisibility({ visibilityProperty: true });

const isTabStop = (element: HTMLElement): boolean =>
  element.tabIndex >= 0 && !element.matches(':disabled') && !element.closest('[inert]') && isVisible(element);

function findNext(stops: readonly HTMLElement[], step: 1 | -1): HTMLElement | undefined {
  const { activeElement } = document;
  const index = activeElement instanceof HTMLElement ? stops.indexOf(activeElement) : -1;
  return index < 0 ? undefined : stops[index + step];
}

/** Returns the tab stops in the order of the DOM, and in the order with those of `part` moved to `place`. */
function listStops(place: Element, part: Element): [stops: HTMLElement[], order: HTMLElement[]] {
  const stops = [...document.querySelectorAll<HTMLElement>(TAB_STOPS)].filter(isTabStop);
  const others = stops.filter((stop) => !part.contains(stop));
  // Stops inside the place follow it as well, but also have the "contained by" flag.
  const isBelow = (stop: Element) => place.compareDocumentPosition(stop) === Node.DOCUMENT_POSITION_FOLLOWING;
  const first = others.findIndex(isBelow);
  const partStops = stops.filter((stop) => part.contains(stop));
  return [stops, others.toSpliced(first < 0 ? others.length : first, 0, ...partStops)];
}

export function ReadAt({ children, place, style }: ReadAtProps) {
  const id = useId();
  const part = useRef<View>(null);
  useEffect(() => {
    const [partElement, placeElement] = [part, place].map(({ current }) => getElement(current));
    if (!partElement || !placeElement) return;
    placeElement.setAttribute('aria-owns', partElement.id);
    const handleTab = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || event.defaultPrevented || !isVisible(placeElement)) return;
      const [defaultNext, next] = listStops(placeElement, partElement).map((stops) =>
        findNext(stops, event.shiftKey ? -1 : 1),
      );
      if (!next || next === defaultNext) return;
      event.preventDefault();
      next.focus();
    };
    document.addEventListener('keydown', handleTab);
    return () => document.removeEventListener('keydown', handleTab);
  }, [place]);
  return (
    <View id={id} ref={part} style={style}>
      {children}
    </View>
  );
}
