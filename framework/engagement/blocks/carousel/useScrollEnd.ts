import { useEffect, useRef } from 'react';

const IDLE_MS = 150;

/** Calls `onScrollEnd` with the scroll position once a list has stopped scrolling and no finger touches it. */
export function useScrollEnd(onScrollEnd: (x: number) => void) {
  const list = useRef({ isTouched: false, x: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const wait = () => {
    clearTimeout(timer.current);
    if (!list.current.isTouched) timer.current = setTimeout(() => onScrollEnd(list.current.x), IDLE_MS);
  };
  return {
    beginDrag() {
      list.current.isTouched = true;
      clearTimeout(timer.current);
    },
    handleScroll(x: number) {
      list.current.x = x;
      wait();
    },
    endDrag() {
      list.current.isTouched = false;
      wait();
    },
  };
}
