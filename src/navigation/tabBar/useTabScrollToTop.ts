import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';

type Scrollable = Exclude<Parameters<typeof useScrollToTop>[0]['current'], null>;

/** Attached to the first screen's list or scroll view: a press on the tab that is on show already scrolls it to its top. */
export function useTabScrollToTop<T extends Scrollable>() {
  const scrollRef = useRef<T>(null);
  useScrollToTop(scrollRef);
  return { scrollRef };
}
