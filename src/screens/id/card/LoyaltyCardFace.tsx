/*
 * Draws a card design in layers: the background image or video, the glow, and then the member's
 * text with the QR button. Colours and background come from the design first and from the member's
 * tier where the design has none. The parent passes the height, and the width follows from the
 * card's aspect ratio. The name, points and year are read here by hooks, so both sides of a
 * flipping card show the same values.
 */
import { View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Pressable } from '@/components/ui/Pressable';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { useMember } from '@/customer/account/useMember';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QRCodeIcon } from '@/screens/id/icons';
import { createStyles, useStyles } from '@/theme/styles';
import type { LoyaltyCardOption } from './cardOptions';
import { CARD_ASPECT_RATIO, CARD_BORDER_RADIUS, getCardImage, SHIMMER_OVERLAY_BLEED } from './cardSize';
import { ImageBackgroundOptional } from './ImageBackgroundOptional';
import { LoyaltyCardGlow } from './LoyaltyCardGlow';

const { loyaltyCard } = keys.id_v2;

/**
 * An undefined `design` still gives a card, with the tier's colours but no background image.
 */
type Props = { design: LoyaltyCardOption | undefined; height: number };

/** One side of the member's card. Only the QR code handles touches. All others pass through to the button below. */
export function LoyaltyCardFace({ design, height }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { currentTier, secondaryHexColor, tierBackground } = useTierInfo();
  const width = height * CARD_ASPECT_RATIO;
  // The tier's background stands in only for a design without its own. With no design at all, the
  // result is undefined and no image is drawn.
  const background = design && (design.backgroundUrl ?? tierBackground);
  // Visible until the design's image has loaded.
  const color = design?.hexColor ?? currentTier?.hex_color ?? undefined;
  // With no colour from the design or the tier, the dark background of the `card` style remains.
  return (
    <View pointerEvents="box-none" style={[styles.card, color && { backgroundColor: color }]}>
      <View pointerEvents="none" style={styles.background}>
        <ImageBackgroundOptional
          resizeMode="contain"
          source={background ? { uri: getCardImage(background, width) } : undefined}
          style={styles.image}
        />
      </View>
      <View pointerEvents="none" style={styles.glow}>
        <LoyaltyCardGlow cardColor={color} height={height} width={width} />
      </View>
      <CardText color={design?.secondaryHexColor ?? secondaryHexColor} />
    </View>
  );
}

/** The member's name and points, and the button that opens their QR code. */
function CardText({ color }: { color: string }) {
  // Takes its colour as a prop, so during a flip each side's text matches its own design.
  const { styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const member = useMember();
  const { data: membership } = useVoskCustomerQuery();
  const { currentPoints, memberSinceYear } = useTierInfo();
  // The account's first name wins. The membership's is used while the account is not known or has
  // no first name.
  const name = (member.status === 'known' && member.account.firstName) || membership?.firstName;
  // Shared by the three small labels, so they keep the same look and follow the card's text
  // colour.
  const smallTextProps: TextProps = { color, letterSpacing: 1, type: 'proxima-4xs' };
  // The blank in place of a missing year keeps that line's height, so the name above doesn't move
  // when the year arrives. Points are hidden only while undefined, so a balance of 0 is shown. The
  // larger type holds up to 99,999 points. From 100,000 the smaller one is used, and text that is
  // still too wide shrinks to fit.
  return (
    <>
      <View pointerEvents="none" style={styles.column}>
        {name && (
          <Text color={color} numberOfLines={1} type="georgia-2xl">
            {name}
          </Text>
        )}
        <Text {...smallTextProps}>
          {memberSinceYear ? i18n.string(loyaltyCard.memberSince, { year: memberSinceYear }) : ' '}
        </Text>
      </View>
      <View pointerEvents="none" style={styles.middle}>
        {currentPoints !== undefined && (
          <>
            <Text
              adjustsFontSizeToFit
              color={color}
              numberOfLines={1}
              type={currentPoints < 100_000 ? 'georgia-lg' : 'georgia-md'}
            >
              {i18n.number(currentPoints)}
            </Text>
            <Text {...smallTextProps}>{i18n.string(loyaltyCard.totalLoyaltyPoints)}</Text>
          </>
        )}
      </View>
      <View pointerEvents="box-none" style={[styles.column, styles.end]}>
        <Pressable
          accessibilityLabel={i18n.string(loyaltyCard.clickToScanQR)}
          accessibilityRole="button"
          hitSlop={HIT_SLOP}
          onPress={() => open('/id/qr')}
          style={styles.code}
        >
          <QRCodeIcon height={25} stroke={color} width={25} />
          <Text {...smallTextProps}>{i18n.string(loyaltyCard.tapHere)}</Text>
        </Pressable>
      </View>
    </>
  );
}

/**
 * The image is clipped by `background` and not by `card`, because the glow reaches past the card's
 * edges by `SHIMMER_OVERLAY_BLEED` and would be cut off by `overflow: 'hidden'` there. Both layers
 * are positioned absolutely, so only the three text columns share the row. The outer two have
 * equal `flex`, which keeps the points centred however long the name is.
 */
const stylesFactory = createStyles(({ darkBackground }) => ({
  card: {
    alignItems: 'flex-end',
    backgroundColor: darkBackground,
    borderRadius: CARD_BORDER_RADIUS,
    elevation: 10,
    flex: 1,
    flexDirection: 'row',
    paddingBottom: 8,
    paddingHorizontal: 15,
  },
  background: {
    borderRadius: CARD_BORDER_RADIUS,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    position: 'absolute',
    right: 0,
    top: 0,
  },
  // Overlaps the edges slightly to avoid a visible seam.
  image: { bottom: -1, left: 0, position: 'absolute', right: 0, top: -1 },
  glow: {
    bottom: -SHIMMER_OVERLAY_BLEED,
    left: -SHIMMER_OVERLAY_BLEED,
    position: 'absolute',
    right: -SHIMMER_OVERLAY_BLEED,
    top: -SHIMMER_OVERLAY_BLEED,
  },
  column: { flex: 1 },
  // Only as wide as the points, which leaves more space for the name.
  middle: { alignItems: 'center', marginHorizontal: 8 },
  end: { alignItems: 'flex-end' },
  code: { alignItems: 'center', gap: 2 },
}));
