import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, type EasingFunction, type ScrollViewProps } from 'react-native';

type Options = {
  /** The distance between the closed and the open position. */
  closedOffset: number;
  onBack?: () => void;
  scrollToTop: () => void;
};

const INITIAL_OFFSET = 700;

function animate(
  value: Animated.Value,
  toValue: number,
  duration: number,
  easing: EasingFunction,
  delay = 0,
) {
  Animated.timing(value, { delay, duration, easing, toValue, useNativeDriver: true }).start();
}

/**
 * Slides a sheet up on mount, and down again when it is closed. `onBack` is called once, even if the sheet unmounts
 * without being closed.
 */
export function useSheet({ closedOffset, onBack, scrollToTop }: Options) {
  const [position] = useState(() => new Animated.Value(INITIAL_OFFSET));
  const [closeButtonVisibility] = useState(() => new Animated.Value(0));
  const scrollY = useRef(0);
  const isClosing = useRef(false);

  const close = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    const closeDelay = scrollY.current < 1400 ? scrollY.current / 7 : 200;
    if (scrollY.current > 0) scrollToTop();
    animate(closeButtonVisibility, 0, 400, Easing.linear, 200);
    setTimeout(() => {
      animate(position, closedOffset, closeDelay + 550, Easing.out(Easing.ease));
      onBack?.();
    }, closeDelay);
  };

  const open = useEffectEvent(() => {
    animate(position, 0, 700, Easing.out(Easing.cubic));
    animate(closeButtonVisibility, 1, 800, Easing.inOut(Easing.cubic), 300);
  });
  const leave = useEffectEvent(() => {
    if (!isClosing.current) onBack?.();
  });
  useEffect(() => {
    open();
    return () => leave();
  }, []);

  const handleScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const { y } = nativeEvent.contentOffset;
    const isBackAtTop = y < 1 && scrollY.current >= 1;
    scrollY.current = Math.max(0, y);
    // A list also reports its top before the shopper has touched it.
    if (isBackAtTop) close();
  };
  return { close, closeButtonVisibility, handleScroll, position };
}
