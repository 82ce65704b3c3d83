import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

/** By then the sheet is well on its way, and the window around it fades with it. */
const CLOSING_MS = 100;

/** Opens the window before the sheet slides in, and closes it while the sheet slides out. */
export function useSlide(isWanted: boolean) {
  const [isOpen, setOpen] = useState(isWanted);
  if (isWanted && !isOpen) setOpen(true);
  /** 0 out of sight, 1 in place. */
  const [contentOffset] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isOpen) return;
    Animated.spring(contentOffset, {
      bounciness: 0,
      toValue: isWanted ? 1 : 0,
      useNativeDriver: false,
    }).start();
    if (isWanted) return;
    const timer = setTimeout(() => setOpen(false), CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isOpen, isWanted, contentOffset]);

  return { isOpen, contentOffset };
}
