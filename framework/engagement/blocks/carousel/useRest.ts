import { useEffect, useRef } from 'react';

const IDLE_MS = 150;

/** Calls `onRest` with the scroll position once a list has stopped scrolling and no finger touches it. */
export function useRest(onRest: (x: number) => void) {
  const list = useRef({ isHeld: false, x: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const wait = () => {
    clearTimeout(timer.current);
    if (!list.current.isHeld) timer.current = setTimeout(() => onRest(list.current.x), IDLE_MS);
  };
  return {
    hold() {
      list.current.isHeld = true;
      clearTimeout(timer.current);
    },
    move(x: number) {
      list.current.x = x;
      wait();
    },
    release() {
      list.current.isHeld = false;
      wait();
    },
  };
}
