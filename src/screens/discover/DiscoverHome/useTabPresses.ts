import { useImperativeHandle, useState } from 'react';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';

type Counter = { scrollToTop: () => void };

/** Counts the presses on the screen's tab that ask for the top of this feed. */
export function useTabPresses(isVisible: boolean): number {
  const [presses, setPresses] = useState(0);
  const { scrollRef } = useTabScrollToTop<Counter>();
  useImperativeHandle(
    scrollRef,
    () => ({
      scrollToTop: () => {
        if (isVisible) setPresses((count) => count + 1);
      },
    }),
    [isVisible],
  );
  return presses;
}
