import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { QRCodeIcon } from '@/screens/id/icons/QRCodeIcon';
import { createStyles, useStyles } from '@/theme/styles';
import { CARD_ASPECT_RATIO, CARD_BORDER_RADIUS, SHIMMER_OVERLAY_BLEED } from './cardSize';
import { ImageBackgroundOptional } from './ImageBackgroundOptional';
import { LoyaltyCardGlow } from './LoyaltyCardGlow';

const { loyaltyCard } = keys.id_v2;

type Props = {
  /** The address of a picture or a video. */
  cardBackground?: string;
  /** Of all that is printed on the card. */
  cardFgColor?: string;
  cardHeight: number;
  cardShimmerColor: string;
  currentPoints?: number;
  isShimmering: boolean;
  memberName?: string;
  memberSinceYear?: number;
  onQRCodePress: () => void;
};

/** One side of the member's card. A touch goes through it, but for the code. */
export function LoyaltyCardFace({
  cardBackground,
  cardHeight,
  cardShimmerColor,
  isShimmering,
  ...print
}: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View pointerEvents="box-none" style={styles.card}>
      <ImageBackgroundOptional
        pointerEvents="none"
        resizeMode="contain"
        source={cardBackground ? { uri: cardBackground } : undefined}
        style={styles.background}
      />
      <View pointerEvents="none" style={styles.glow}>
        <LoyaltyCardGlow
          borderRadius={CARD_BORDER_RADIUS}
          height={cardHeight}
          isTurning={isShimmering}
          shimmerColor={cardShimmerColor}
          width={cardHeight * CARD_ASPECT_RATIO}
        />
      </View>
      <Print {...print} />
    </View>
  );
}
