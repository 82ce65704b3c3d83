import { useLatestState } from '@framework/ui-kit/state/useLatestState';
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
  const { change, getLatest, state: isOpen } = useLatestState(startsOpen);
  const [hasOpened, setOpened] = useState(startsOpen);
  const [contentHeight, setContentHeight] = useState<number>();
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
  };

  return {
    isOpen,
    /** Not while it is still on its way. */
    isWideOpen: isOpen && hasOpened,
    isMeasured: contentHeight !== undefined,
    /** What the content's area follows; until an open section has been measured, it takes the room it needs. */
    height: isAnimated && (contentHeight || !startsOpen) ? contentHeightAnimation : undefined,
    arrowTranslateAnimation,
    toggleAccordion: () => {
      const opening = !getLatest();
      change(opening);
      // Content that is drawn only now opens once it has been measured.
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
