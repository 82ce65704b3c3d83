import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { createStyles, useStyles } from '@/theme/styles';
import { type AccessOffer, getAccessPath } from './accessOffer';

/** Aspect ratio (width / height) of the images of offers and moments. */
export const FULL_WIDTH_CARD_RATIO = 0.85;

/** The full-width card of an open access offer. */
export function AccessLoyaltyLiveCard({ accessOffer }: { accessOffer: AccessOffer }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const { expiresAt, offer } = accessOffer;
  const path = getAccessPath(accessOffer);
  const date = formatTime(expiresAt, useAppTimezone(), 'MMMM D, hh:mm A');
  const deadline = date && i18n.string(keys.id_v2.loyalty.earlyAccess.orderBy, { date });
  const textColor = palette.textButtonLabelPrimary;
  return (
    <Pressable
      accessibilityLabel={offer?.title ?? undefined}
      accessibilityRole="imagebutton"
      activeOpacity={0.8}
      details={[offer?.description, deadline]}
      disabled={!path}
      onPress={() => path && open(path)}
      style={styles.card}
    >
      <MediaComponent style={styles.image} url={offer?.imageUrl ?? undefined} />
      <LinearGradient {...GRADIENT} style={StyleSheet.absoluteFill} />
      <View style={styles.textContainer}>
        {offer?.title && (
          <Text color={textColor} style={styles.title} type="georgia-3xl">
            {offer.title}
          </Text>
        )}
        {offer?.description && (
          <Text
            color={textColor}
            letterSpacing={0.5}
            lineHeight={16}
            style={styles.description}
            type="proxima-sm"
          >
            {offer.description}
          </Text>
        )}
        {deadline && (
          <Text color={textColor} type="proxima-2xs">
            {deadline}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const GRADIENT = {
  colors: ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.87)'],
  locations: [0.1909, 0.8701],
} as const;

const stylesFactory = createStyles({
  card: { width: '100%' },
  image: { aspectRatio: FULL_WIDTH_CARD_RATIO, width: '100%' },
  textContainer: { bottom: 28, left: 20, position: 'absolute', right: 20 },
  title: { marginBottom: 8 },
  description: { marginBottom: 12 },
});
