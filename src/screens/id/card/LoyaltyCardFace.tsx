import { View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { QRCodeIcon } from '@/screens/id/icons/QRCodeIcon';
import { createStyles, useStyles } from '@/theme/styles';
import { CARD_ASPECT_RATIO, CARD_BORDER_RADIUS, getCardImage, SHIMMER_OVERLAY_BLEED } from './cardSize';
import { ImageBackgroundOptional } from './ImageBackgroundOptional';
import { LoyaltyCardGlow } from './LoyaltyCardGlow';

const { loyaltyCard } = keys.id_v2;

type CardTextProps = {
  /** The color of the text and the icon on the card. */
  cardFgColor?: string;
  currentPoints?: number;
  memberName?: string;
  memberSinceYear?: number;
  onQRCodePress: () => void;
};

type Props = CardTextProps & {
  /** The URL of an image or a video. */
  cardBackground?: string;
  /** Visible until the design's image has loaded. */
  cardColor?: string;
  cardHeight: number;
  cardShimmerColor: string;
};

/** One side of the member's card. Only the QR code handles touches. All others pass through to the button below. */
export function LoyaltyCardFace({
  cardBackground,
  cardColor,
  cardHeight,
  cardShimmerColor,
  ...textProps
}: Props) {
  const { styles } = useStyles(stylesFactory);
  const width = cardHeight * CARD_ASPECT_RATIO;
  return (
    <View pointerEvents="box-none" style={[styles.card, cardColor && { backgroundColor: cardColor }]}>
      <View pointerEvents="none" style={styles.background}>
        <ImageBackgroundOptional
          resizeMode="contain"
          source={cardBackground ? { uri: getCardImage(cardBackground, width) } : undefined}
          style={styles.image}
        />
      </View>
      <View pointerEvents="none" style={styles.glow}>
        <LoyaltyCardGlow
          borderRadius={CARD_BORDER_RADIUS}
          height={cardHeight}
          shimmerColor={cardShimmerColor}
          width={width}
        />
      </View>
      <CardText {...textProps} />
    </View>
  );
}

function CardText({ cardFgColor, currentPoints, memberName, memberSinceYear, onQRCodePress }: CardTextProps) {
  const { styles } = useStyles(stylesFactory);
  const smallTextProps: TextProps = { color: cardFgColor, letterSpacing: 1, type: 'proxima-4xs' };
  return (
    <>
      <View pointerEvents="none" style={styles.column}>
        {Boolean(memberName) && (
          <Text color={cardFgColor} numberOfLines={1} type="georgia-2xl">
            {memberName}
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
              color={cardFgColor}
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
          onPress={onQRCodePress}
          style={styles.code}
        >
          <QRCodeIcon height={25} stroke={cardFgColor} width={25} />
          <Text {...smallTextProps}>{i18n.string(loyaltyCard.tapHere)}</Text>
        </Pressable>
      </View>
    </>
  );
}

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
