import { View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatWithTimezone, useAppTimezone } from '@/core/dates/appTimezone';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { type AccessOffer, getAccessPath } from '@/screens/id/access/accessOffer';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

const strings = keys.id.loyalty.earlyAccess;

function getExpiry({ expiresAt, purchaseable, status }: AccessOffer, zone: string): string | undefined {
  const time = purchaseable && formatWithTimezone(expiresAt, zone);
  return time
    ? `${i18n.string(status === 'EXPIRED' ? strings.expired : strings.orderBy)} ${time}`
    : undefined;
}

type Props = {
  offer: AccessOffer;
  /** Whether the text is below the image, not beside it. */
  isLarge: boolean;
};

/** The card of an early-access offer in the feed. */
export function EarlyAccessCard({ isLarge, offer }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const { collection, description, imageUrl, title } = offer.offer ?? {};
  const path = getAccessPath(offer);
  const expiry = getExpiry(offer, useAppTimezone());
  const openCollection = () => {
    if (!path) return;
    if (!isLarge) {
      const eventType = 'for_you_early_access_view_details';
      sendAnalyticsEvent({ eventType, collection_id: collection?.id });
    }
    open(path);
  };
  return (
    <Pressable
      accessibilityLabel={title ?? undefined}
      accessibilityRole="imagebutton"
      details={[description, expiry]}
      disabled={!path}
      onPress={openCollection}
      style={!isLarge && styles.row}
    >
      <MediaComponent
        imageWidth={isLarge ? undefined : IMAGE_SIZE}
        placeholderSource={assetsImages.pdp.placeholder2}
        style={isLarge ? styles.largeImage : styles.image}
        url={imageUrl ?? undefined}
      />
      <View style={[styles.textContainer, isLarge ? styles.below : styles.beside]}>
        {title && <Text type={isLarge ? 'georgia-xl' : 'georgia-md'}>{title}</Text>}
        {description && <Text type="proxima-2xs">{description}</Text>}
        {expiry && (
          <Text style={styles.expiry} type="proxima-2xs">
            {expiry}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const IMAGE_SIZE = 129;

const stylesFactory = createStyles(({ separatorPrimary, systemBackgroundHover }) => ({
  row: {
    borderBottomWidth: 1,
    borderColor: separatorPrimary,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 16,
    // Two cards in a row share the line between them.
    marginTop: -1,
  },
  // The background is visible until the image has loaded.
  image: { backgroundColor: systemBackgroundHover, height: IMAGE_SIZE, width: IMAGE_SIZE },
  largeImage: { aspectRatio: 1, backgroundColor: systemBackgroundHover, width: '100%' },
  textContainer: { gap: 8 },
  below: { paddingTop: 16 },
  beside: { flex: 1, justifyContent: 'center', paddingVertical: 12 },
  expiry: { textTransform: 'uppercase' },
}));
