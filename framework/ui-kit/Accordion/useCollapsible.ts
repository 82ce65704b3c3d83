import { useEffect, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

type Input = {
  startsOpen: boolean;
  isAnimated: boolean;
  /** The duration of the arrow's rotation, in milliseconds. */
  duration: number;
  /** Added to the content's measured height. */
  padding: number;
};

/** The values of the arrow's animation while the section is open, and while it is closed. */
const OPEN = -90;
const CLOSED = 90;

/** Manages whether a section is open, and animates its content and arrow. */
export function useCollapsible({ startsOpen, isAnimated, duration, padding }: Input) {
  const [isOpen, setOpen] = useState(startsOpen);
  const [hasFinishedOpening, setFinishedOpening] = useState(startsOpen);
  const [contentHeight, setContentHeight] = useState<number>();
  const [contentHeightAnimation] = useState(() => new Animated.Value(0));
  const [arrowTranslateAnimation] = useState(() => new Animated.Value(startsOpen ? OPEN : CLOSED));

  // Without a rendered arrow, the animation would not stop on unmount.
  useEffect(() => () => arrowTranslateAnimation.stopAnimation(), [arrowTranslateAnimation]);

  const animateContent = (toValue: number, opening: boolean) => {
    const end = () => setFinishedOpening(opening);
    if (isAnimated) {
      Animated.spring(contentHeightAnimation, { bounciness: 0, toValue, useNativeDriver: false }).start(end);
    } else {
      contentHeightAnimation.setValue(toValue);
      end();
    }
  };

  return {
    isOpen,
    /** False while the section is still opening. */
    isFullyOpen: isOpen && hasFinishedOpening,
    isMeasured: contentHeight !== undefined,
    /** The animated height of the content. Undefined while an open section has not been measured yet. */
    height: isAnimated && (contentHeight || !startsOpen) ? contentHeightAnimation : undefined,
    /** Rotates the arrow. */
    arrowTranslateAnimation,
    toggleAccordion: () => {
      const opening = !isOpen;
      setOpen(opening);
      // Content that has not been measured yet is animated in `measure`.
      const height = opening ? contentHeight : 0;
      if (height !== undefined) animateContent(height, opening);
      Animated.timing(arrowTranslateAnimation, {
        duration,
        toValue: opening ? OPEN : CLOSED,
        useNativeDriver: true,
      }).start();
    },
    measure: ({ nativeEvent }: LayoutChangeEvent) => {
      const measured = nativeEvent.layout.height + padding;
      setContentHeight(measured);
      if (!isOpen) return;
      if (contentHeight === undefined && !startsOpen) animateContent(measured, true);
      else contentHeightAnimation.setValue(measured);
    },
  };
}
