/*
 * Shows the member's card as two stacked sides that turn together. Confirming a design in the
 * selector calls `flipTo`, which puts it on the back and turns the card by 180 degrees. Only after
 * the turn is the design stored as the selection, which brings it to the front too. A short delay
 * later the rotation jumps back to 0, ready for the next flip.
 */
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useInView } from '@framework/ui-kit/state/useInView';
import { useInertUnless } from '@platform/controls/useInertUnless';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { setSelectedLoyaltyCardState } from '@/backend/loyalty/selectedLoyaltyCard';
import { Pressable } from '@/components/ui/Pressable';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import type { LoyaltyCardOption } from './cardOptions';
import { CARD_ASPECT_RATIO, getCardHeight } from './cardSize';
import { LoyaltyCardFace } from './LoyaltyCardFace';
import { LoyaltyCardSelectorModal } from './LoyaltyCardSelectorModal';
import { useLoyaltyCardOptions } from './useLoyaltyCardOptions';

/** The member's card. Pressing it opens the selection of designs, and the card flips to the selected one. */
export function LoyaltyCard() {
  const { screenWidth, topInset } = useScreenDimensions();
  const { loyaltyCards, selectedCard } = useLoyaltyCardOptions();
  const { backStyle, flipTo, frontStyle, isBackVisible, nextCard } = useFlip(selectedCard);
  const isFlipping = nextCard !== undefined;
  const [isSelectorOpen, setSelectorOpen] = useState(false);
  // The argument is constant, so the back has these props even while it faces the viewer. The
  // front takes over again after the reset.
  const hiddenProps = useInertUnless(false);
  const cardRef = useRef<View>(null);
  // Both sides get this through the context. The back also needs `isBackVisible`, so it counts as
  // in view only from the start of a flip until the reset.
  const isInView = useInView(() => cardRef.current);
  const height = getCardHeight(screenWidth, topInset);
  // The button comes first and so lies beneath both sides. It is disabled during a flip, so the
  // selector can't be opened until the design is stored.
  return (
    <View ref={cardRef} style={{ height, width: height * CARD_ASPECT_RATIO }}>
      <Pressable
        accessibilityLabel={i18n.string(keys.id_v2.loyaltyCard.selectorHeader)}
        accessibilityRole="button"
        disabled={isFlipping}
        onPress={() => setSelectorOpen(true)}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View pointerEvents={isFlipping ? 'none' : 'box-none'} style={[styles.side, frontStyle]}>
        <InViewContext value={isInView}>
          <LoyaltyCardFace design={selectedCard} height={height} />
        </InViewContext>
      </Animated.View>
      <Animated.View {...hiddenProps} pointerEvents="none" style={[styles.side, backStyle]}>
        <InViewContext value={isInView && isBackVisible}>
          <LoyaltyCardFace design={nextCard ?? selectedCard} height={height} />
        </InViewContext>
      </Animated.View>
      <LoyaltyCardSelectorModal
        cards={loyaltyCards}
        isOpen={isSelectorOpen}
        onClose={() => setSelectorOpen(false)}
        onConfirm={flipTo}
        selectedHandle={selectedCard?.handle}
      />
    </View>
  );
}

const FLIP_ANIMATION = { duration: 650, easing: Easing.inOut(Easing.cubic) };
/**
 * Leaves time for the front to render the stored design before it is turned back into view.
 */
const RESET_DELAY_MS = 200;
const PERSPECTIVE = 1200;

/** Flips the card to another design, and then stores it as the member's selection. */
function useFlip(selectedCard: LoyaltyCardOption | undefined) {
  const degrees = useSharedValue(0);
  /** The design on the back, while the card flips to it. */
  const [nextCard, setNextCard] = useState<LoyaltyCardOption>();
  // Kept apart from `nextCard`, which is cleared at the end of the turn, while the back stays in
  // view until the reset.
  const [isBackVisible, setBackVisible] = useState(false);

  // Stores the design before clearing `nextCard`, since the back falls back to the selected design
  // once that is undefined.
  const finish = (card: LoyaltyCardOption) => {
    setSelectedLoyaltyCardState(card);
    setNextCard(undefined);
  };
  const flipTo = (card: LoyaltyCardOption) => {
    // The same design needs no flip, but it is still stored.
    if (card.handle === selectedCard?.handle) return setSelectedLoyaltyCardState(card);
    setNextCard(card);
    setBackVisible(true);
    degrees.set(0);
    degrees.set(
      withTiming(180, FLIP_ANIMATION, (isFinished) => {
        // The animation callback runs on the UI thread, while `finish` sets React state and must
        // run on the RN thread. An interrupted turn stores nothing.
        if (isFinished) scheduleOnRN(finish, card);
      }),
    );
  };

  // Resets the flip. This is invisible, since both sides show the new design by then.
  useEffect(() => {
    if (nextCard) return;
    const timer = setTimeout(() => {
      degrees.set(0);
      setBackVisible(false);
    }, RESET_DELAY_MS);
    // A flip that starts within the delay sets `nextCard`, which clears the timer, so the reset
    // can't interrupt the new turn.
    return () => clearTimeout(timer);
  }, [degrees, nextCard]);

  const frontStyle = useAnimatedStyle(() => ({
    transform: [{ perspective: PERSPECTIVE }, { rotateY: `${degrees.get()}deg` }],
  }));
  // Stays half a turn behind the front. At 0 degrees the back is at -180 and hidden, at 90 both
  // are edge-on, and at 180 the back is at 0 and faces the viewer.
  const backStyle = useAnimatedStyle(() => ({
    transform: [{ perspective: PERSPECTIVE }, { rotateY: `${degrees.get() - 180}deg` }],
  }));
  return { backStyle, flipTo, frontStyle, isBackVisible, nextCard };
}

/**
 * Hides the side that is turned away. Without it, the back would cover the front, since it is
 * drawn later.
 */
const styles = StyleSheet.create({ side: { ...StyleSheet.absoluteFill, backfaceVisibility: 'hidden' } });
