import { useEffect, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

type Input = {
  startsOpen: boolean;
  isAnimated: boolean;
  /** Of the arrow's turn. */
  duration: number;
  /** Added to the measured height. */
  padding: number;
};

/** How far the arrow stands from the middle between its two ends. */
const OPEN = -90;
const CLOSED = 90;

/** Whether a section is open, and the movements from one to the other. */
export function useOpening({ startsOpen, isAnimated, duration, padding }: Input) {
  const [isOpen, setOpen] = useState(startsOpen);
  const [hasOpened, setOpened] = useState(startsOpen);
  const [contentHeight, setContentHeight] = useState(0);
  const [contentHeightAnimation] = useState(() => new Animated.Value(0));
  const [arrowTranslateAnimation] = useState(() => new Animated.Value(startsOpen ? OPEN : CLOSED));

  // Where no arrow is drawn, nothing else would end its turn with the section.
  useEffect(() => () => arrowTranslateAnimation.stopAnimation(), [arrowTranslateAnimation]);

  const animateContent = (toValue: number, opening: boolean) => {
    const end = () => setOpened(opening);
    if (isAnimated) {
      Animated.spring(contentHeightAnimation, { bounciness: 0, toValue, useNativeDriver: false }).start(end);
    } else {
      contentHeightAnimation.setValue(toValue);
      end();
    }
    Animated.timing(arrowTranslateAnimation, {
      duration,
      toValue: opening ? OPEN : CLOSED,
      useNativeDriver: true,
    }).start();
  };

  return {
    isOpen,
    /** Not while it is still on its way. */
    isWideOpen: isOpen && hasOpened,
    /** What the content's area follows; until an open section has been measured, it takes the room it needs. */
    height: isAnimated && (contentHeight > 0 || !startsOpen) ? contentHeightAnimation : undefined,
    arrowTranslateAnimation,
    toggleAccordion: () => {
      setOpen(!isOpen);
      animateContent(isOpen ? 0 : contentHeight, !isOpen);
    },
    measure: ({ nativeEvent }: LayoutChangeEvent) => {
      const measured = nativeEvent.layout.height + padding;
      setContentHeight(measured);
      if (isOpen) contentHeightAnimation.setValue(measured);
    },
  };
}
