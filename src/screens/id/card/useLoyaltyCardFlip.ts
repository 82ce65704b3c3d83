import { useEffect, useState } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { LoyaltyCardOption } from './cardOptions';

const FLIP_ANIMATION = { duration: 650, easing: Easing.inOut(Easing.cubic) };
const RESET_DELAY_MS = 200;
const PERSPECTIVE = 1200;

type Props = { selectedCard?: LoyaltyCardOption; setSelectedCard: (card: LoyaltyCardOption) => void };

/** Flips the card to another design and stores it as the member's selection. */
export function useLoyaltyCardFlip({ selectedCard, setSelectedCard }: Props) {
  const flipProgress = useSharedValue(0);
  const [flip, setFlip] = useState<{ from?: LoyaltyCardOption; to: LoyaltyCardOption }>();
  const isCardFlipping = flip !== undefined;
  const [isBackVisible, setBackVisible] = useState(false);

  const finalizeCardFlip = (card: LoyaltyCardOption) => {
    setSelectedCard(card);
    setFlip(undefined);
  };
  const handleCardSelectionConfirm = (card: LoyaltyCardOption) => {
    if (card.handle === selectedCard?.handle) {
      setSelectedCard(card);
      return;
    }
    setFlip({ from: selectedCard, to: card });
    setBackVisible(true);
    flipProgress.set(0);
    flipProgress.set(
      withTiming(180, FLIP_ANIMATION, (isFinished) => {
        if (isFinished) scheduleOnRN(finalizeCardFlip, card);
      }),
    );
  };

  // Resets the flip. This is invisible, since both sides show the new design by then.
  useEffect(() => {
    if (isCardFlipping) return;
    const timer = setTimeout(() => {
      flipProgress.set(0);
      setBackVisible(false);
    }, RESET_DELAY_MS);
    return () => clearTimeout(timer);
  }, [flipProgress, isCardFlipping]);

  const frontCardFlipStyle = useAnimatedStyle(() => ({
    transform: [{ perspective: PERSPECTIVE }, { rotateY: `${flipProgress.get()}deg` }],
  }));
  const backCardFlipStyle = useAnimatedStyle(() => ({
    transform: [{ perspective: PERSPECTIVE }, { rotateY: `${flipProgress.get() - 180}deg` }],
  }));
  return {
    backCard: flip?.to ?? selectedCard,
    backCardFlipStyle,
    frontCard: flip ? flip.from : selectedCard,
    frontCardFlipStyle,
    handleCardSelectionConfirm,
    isBackVisible,
    isCardFlipping,
  };
}
