import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useInView } from '@framework/ui-kit/state/useInView';
import { useInertUnless } from '@platform/controls/useInertUnless';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Pressable } from '@/components/ui/Pressable';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { brightenColor, whitenColor } from '@/core/utilities/colors';
import { useMember } from '@/customer/account/useMember';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { LoyaltyCardOption } from './cardOptions';
import { CARD_ASPECT_RATIO, getCardHeight } from './cardSize';
import { LoyaltyCardFace } from './LoyaltyCardFace';
import { LoyaltyCardSelectorModal } from './LoyaltyCardSelectorModal';
import { useLoyaltyCardFlip } from './useLoyaltyCardFlip';
import { useLoyaltyCardOptions } from './useLoyaltyCardOptions';

const WHITE = '#ffffff';

/** Returns the color of the glow around the card: a brighter version of the card's color. */
function getShimmerColor(hexColor: string | undefined): string {
  const bright = hexColor && brightenColor(hexColor, 1);
  return (bright && whitenColor(bright, 0.675)) || WHITE;
}

/** The member's card. Pressing it opens the selection of designs, and the card flips to the selected one. */
export function LoyaltyCard() {
  const { open } = useNavigator();
  const { screenWidth, topInset } = useScreenDimensions();
  const member = useMember();
  const { data: customer } = useVoskCustomerQuery();
  const { currentPoints, currentTier, memberSinceYear, secondaryHexColor, tierBackground } = useTierInfo();
  const { loyaltyCards, selectedCard, setSelectedCard } = useLoyaltyCardOptions();
  const { isCardFlipping, ...flip } = useLoyaltyCardFlip({ selectedCard, setSelectedCard });
  const [isSelectorOpen, setSelectorOpen] = useState(false);
  const hiddenProps = useInertUnless(false);
  const cardRef = useRef<View>(null);
  const isInView = useInView(() => cardRef.current);

  const height = getCardHeight(screenWidth, topInset);
  const getColor = (design: LoyaltyCardOption | undefined) =>
    design?.hexColor ?? currentTier?.hex_color ?? undefined;
  const renderFace = (design: LoyaltyCardOption | undefined) => (
    <LoyaltyCardFace
      cardBackground={design && (design.backgroundUrl ?? tierBackground)}
      cardColor={getColor(design)}
      cardFgColor={design?.secondaryHexColor ?? secondaryHexColor}
      cardHeight={height}
      cardShimmerColor={getShimmerColor(getColor(design))}
      currentPoints={currentPoints}
      memberName={
        (member.status === 'known' && member.customer.firstName) || customer?.firstName || undefined
      }
      memberSinceYear={memberSinceYear}
      onQRCodePress={() => open('/id/qr')}
    />
  );
  return (
    <View ref={cardRef} style={{ height, width: height * CARD_ASPECT_RATIO }}>
      <Pressable
        accessibilityLabel={i18n.string(keys.id_v2.loyaltyCard.selectorHeader)}
        accessibilityRole="button"
        disabled={isCardFlipping}
        onPress={() => setSelectorOpen(true)}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View
        pointerEvents={isCardFlipping ? 'none' : 'box-none'}
        style={[styles.side, flip.frontCardFlipStyle]}
      >
        <InViewContext value={isInView}>{renderFace(flip.frontCard)}</InViewContext>
      </Animated.View>
      <Animated.View {...hiddenProps} pointerEvents="none" style={[styles.side, flip.backCardFlipStyle]}>
        <InViewContext value={isInView && flip.isBackVisible}>{renderFace(flip.backCard)}</InViewContext>
      </Animated.View>
      <LoyaltyCardSelectorModal
        cards={loyaltyCards}
        isOpen={isSelectorOpen}
        onClose={() => setSelectorOpen(false)}
        onConfirm={flip.handleCardSelectionConfirm}
        selectedHandle={selectedCard?.handle}
      />
    </View>
  );
}

const styles = StyleSheet.create({ side: { ...StyleSheet.absoluteFill, backfaceVisibility: 'hidden' } });
