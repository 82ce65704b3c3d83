import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';

type Scrollable = Exclude<Parameters<typeof useScrollToTop>[0]['current'], null>;

/** Scrolls a tab's root screen to its top when the selected tab is pressed. Pass the ref to its list or scroll view. */
export function useTabScrollToTop<T extends Scrollable>() {
  const scrollRef = useRef<T>(null);
  useScrollToTop(scrollRef);
  return { scrollRef };
}
