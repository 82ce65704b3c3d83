import { View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { createStyles, useStyles } from '@/theme/styles';
import { type AccessOffer, getAccessPath } from './accessOffer';

/** The small card of an expired or redeemed access offer. */
export function AccessLoyaltyCard({ accessOffer }: { accessOffer: AccessOffer }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const { createdAt, offer } = accessOffer;
  const path = getAccessPath(accessOffer);
  const date = formatTime(createdAt, useAppTimezone(), 'MMMM D, YYYY');
  return (
    <Pressable
      accessibilityLabel={offer?.title ?? undefined}
      accessibilityRole="imagebutton"
      activeOpacity={0.8}
      details={[date]}
      disabled={!path}
      onPress={() => path && open(path)}
      style={styles.card}
    >
      <View style={styles.textContainer}>
        {offer?.title && (
          <Text color={palette.textButtonLabelPrimary} type="georgia-md">
            {offer.title}
          </Text>
        )}
        {date && (
          <Text color={palette.textSecondary} style={styles.date} type="proxima-xs">
            {date}
          </Text>
        )}
      </View>
      <MediaComponent imageWidth={IMAGE_SIZE} style={styles.image} url={offer?.imageUrl ?? undefined} />
    </Pressable>
  );
}

const IMAGE_SIZE = 152;

const stylesFactory = createStyles(({ black }) => ({
  card: { backgroundColor: black, borderRadius: 12, flexDirection: 'row', gap: 12, padding: 12 },
  textContainer: { flex: 1 },
  date: { marginTop: 'auto' },
  image: { borderRadius: 12, height: IMAGE_SIZE, overflow: 'hidden', width: IMAGE_SIZE },
}));
