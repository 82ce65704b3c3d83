import { useImperativeHandle, useState } from 'react';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';

type Scrollable = { scrollToTop: () => void };

/** Counts the presses on the screen's tab that scroll this feed to the top. */
export function useTabPressCount(isVisible: boolean): number {
  const [presses, setPresses] = useState(0);
  const { scrollRef } = useTabScrollToTop<Scrollable>();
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
