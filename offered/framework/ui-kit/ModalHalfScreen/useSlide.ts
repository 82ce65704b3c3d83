import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

/** The delay between the start of the sheet's exit and the fade-out of the modal. */
const CLOSING_MS = 100;

/** Opens the modal before the sheet slides in, and closes it while the sheet slides out. */
export function useSlide(isVisible: boolean) {
  const [isOpen, setOpen] = useState(isVisible);
  if (isVisible && !isOpen) setOpen(true);
  /** 0 while the sheet is hidden, 1 while it is visible. */
  const [contentOffset] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isOpen) return;
    Animated.spring(contentOffset, {
      bounciness: 0,
      toValue: isVisible ? 1 : 0,
      useNativeDriver: false,
    }).start();
    if (isVisible) return;
    const timer = setTimeout(() => setOpen(false), CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isOpen, isVisible, contentOffset]);

  return { isOpen, contentOffset };
}
