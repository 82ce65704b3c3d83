import { useEffect, useId, useRef } from 'react';
import { View } from 'react-native';
import { getElement } from './getElement';
import type { ReadAfterProps, ReadingAnchorProps, ScrolledReadingAnchorProps } from './readingOrder.types';

/**
 * An empty view after which the Tab key and a screen reader reach the content of `ReadAfter`, which is rendered
 * elsewhere.
 */
export const ReadingAnchor = (props: ReadingAnchorProps) => <View {...props} />;

/** A `ReadingAnchor` inside a scroll view. Only phones render its children. */
export const ScrolledReadingAnchor = ({ ref }: ScrolledReadingAnchorProps) => <ReadingAnchor ref={ref} />;

const TAB_STOPS = 'a[href], button, iframe, input, select, textarea, [tabindex]';

const isVisible = (element: Element): boolean => element.checkVisibility({ visibilityProperty: true });

const isTabStop = (element: HTMLElement): boolean =>
  element.tabIndex >= 0 && !element.matches(':disabled') && !element.closest('[inert]') && isVisible(element);

function findNext(stops: readonly HTMLElement[], offset: 1 | -1): HTMLElement | undefined {
  const { activeElement } = document;
  const index = activeElement instanceof HTMLElement ? stops.indexOf(activeElement) : -1;
  return index < 0 ? undefined : stops[index + offset];
}

/** Returns the tab stops in DOM order, and the same with those of `content` moved after `anchor`. */
function listTabStops(
  anchor: Element,
  content: Element,
): [domOrder: HTMLElement[], readingOrder: HTMLElement[]] {
  const stops = [...document.querySelectorAll<HTMLElement>(TAB_STOPS)].filter(isTabStop);
  const otherStops = stops.filter((stop) => !content.contains(stop));
  // Stops inside the anchor also follow it, but have the "contained by" flag, too.
  const isAfterAnchor = (stop: Element) =>
    anchor.compareDocumentPosition(stop) === Node.DOCUMENT_POSITION_FOLLOWING;
  const index = otherStops.findIndex(isAfterAnchor);
  const contentStops = stops.filter((stop) => content.contains(stop));
  return [stops, otherStops.toSpliced(index < 0 ? otherStops.length : index, 0, ...contentStops)];
}

export function ReadAfter({ children, anchor, style }: ReadAfterProps) {
  const id = useId();
  const content = useRef<View>(null);
  useEffect(() => {
    const [contentElement, anchorElement] = [content, anchor].map(({ current }) => getElement(current));
    if (!contentElement || !anchorElement) return;
    anchorElement.setAttribute('aria-owns', contentElement.id);
    const handleTab = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || event.defaultPrevented || !isVisible(anchorElement)) return;
      const [defaultNext, next] = listTabStops(anchorElement, contentElement).map((stops) =>
        findNext(stops, event.shiftKey ? -1 : 1),
      );
      if (!next || next === defaultNext) return;
      event.preventDefault();
      next.focus();
    };
    document.addEventListener('keydown', handleTab);
    return () => document.removeEventListener('keydown', handleTab);
  }, [anchor]);
  return (
    <View id={id} ref={content} style={style}>
      {children}
    </View>
  );
}
