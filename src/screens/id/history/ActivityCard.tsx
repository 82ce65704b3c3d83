/*
 * Draws one entry of the history as a card, with the title, the description or order images, and
 * the date on the left, and a reward beside them when `hasReward` finds one. The card's own color
 * is settled first, because the background and the text colors both follow from it. Without that
 * color the card is black, or shows the activity's image under a dark overlay. `useOpenActivity`
 * supplies the press handler, and the card is disabled when there is none.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { darkenColor, isLegible } from '@/core/utilities/colors';
import { validateURL } from '@/core/utilities/urls';
import { i18n, keys } from '@/i18n/i18n';
import type { UserActivity } from '@/records/loyalty/records.generated';
import type { Palette } from '@/theme/palettes';
import { createStyles, useStyles } from '@/theme/styles';
import { ActivityReward, getPoints, hasReward } from './ActivityReward';
import { getActivityColor, getActivityText, getActivityTitle, hasThumbnail } from './describeActivity';
import { getMoreItemsText, OrderImages } from './OrderImages';
import { useOpenActivity } from './useOpenActivity';

/**
 * `hasImage` and `tierColor` affect the text only when there is no `cardColor`.
 */
type Background = { cardColor?: string; hasImage: boolean; tierColor: string };

/**
 * Returns the text colors: white on a dark background, with the description in a shade of the tier's or card's color.
 */
function getTextColors(
  { cardColor, hasImage, tierColor }: Background,
  { black, textInactive, textPrimary }: Palette,
) {
  // The description takes the tier's color, shifted by 80 over an image and by 60 on plain black.
  // The inactive text color steps in when `darkenColor` returns nothing.
  if (!cardColor) {
    return { title: textPrimary, text: darkenColor(tierColor, hasImage ? -80 : -60) ?? textInactive };
  }
  // One color serves for both texts as long as it can be read on the card.
  if (isLegible(textPrimary, cardColor)) return { title: textPrimary, text: textPrimary };
  // Otherwise the title turns black, and the description becomes a much darker shade of the card
  // itself.
  return { title: black, text: darkenColor(cardColor, 120) ?? textInactive };
}

type Props = { activity: UserActivity; tierColor: string };

/** An entry of the member's history. */
export function ActivityCard({ activity, tierColor }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const open = useOpenActivity(activity);
  const date = formatTime(activity.eventAt, useAppTimezone(), 'MMMM DD, YYYY');
  // This return has to stay below the hooks, including `useAppTimezone` in the line above, because
  // React needs the same hooks to run on every render.
  if (!activity.eventType) return null;

  const { eventType, primaryImageUrl, secondaryImageUrls } = activity;
  const title = getActivityTitle(activity);
  const cardColor = getActivityColor(activity);
  // Stays undefined without a card color. If just the shade is missing, the gradient is left out
  // and the flat `backgroundColor` remains.
  const endColor = cardColor && darkenColor(cardColor, 40);
  // An activity with a thumbnail shows its primary image in the reward column, so it isn't used as
  // the background too.
  const image = hasThumbnail(activity) ? undefined : validateURL(primaryImageUrl);
  // An order with an empty image list gets undefined here and falls back to its description.
  const orderImages =
    eventType === 'ORDER_CREATED' && secondaryImageUrls?.length ? secondaryImageUrls : undefined;
  // For order images this text isn't drawn, as the images take its place. It is still passed on in
  // the `details` of the Pressable.
  const text = orderImages ? getMoreItemsText(orderImages) : getActivityText(activity);
  const textColors = getTextColors({ cardColor, hasImage: Boolean(image), tierColor }, palette);
  return (
    <Pressable
      accessibilityLabel={`${title} ${i18n.string(keys.id_v2.loyalty.activities.activity)}`}
      accessibilityRole="button"
      details={[text, date, getPoints(activity)]}
      disabled={!open}
      onPress={open}
      style={[styles.card, cardColor !== undefined && { backgroundColor: cardColor }]}
    >
      {cardColor && endColor ? (
        <LinearGradient colors={[cardColor, endColor]} style={StyleSheet.absoluteFill} />
      ) : (
        image && <MediaComponent paused style={styles.image} url={image} />
      )}
      {image && <View style={styles.overlay} />}
      <View style={styles.textContainer}>
        <Text color={textColors.title} fontSize={14.5} lineHeight={16} style={styles.title} type="georgia-lg">
          {title}
        </Text>
        {orderImages ? (
          <OrderImages urls={orderImages} />
        ) : (
          <Text
            color={textColors.text}
            fontSize={11}
            letterSpacing={0.5}
            lineHeight={13}
            type="proxima-regular-xs"
          >
            {text}
          </Text>
        )}
        {date && (
          <Text
            color={textColors.title}
            fontSize={8.5}
            letterSpacing={0.4}
            style={styles.date}
            type="proxima-2xs"
          >
            {date}
          </Text>
        )}
      </View>
      {hasReward(activity) && (
        <>
          <View
            style={[
              styles.divider,
              { backgroundColor: cardColor ? palette.separatorTertiary : palette.separatorPrimary },
            ]}
          />
          <View style={styles.reward}>
            <ActivityReward activity={activity} color={textColors.title} />
          </View>
        </>
      )}
    </Pressable>
  );
}

const RADIUS = 7;

/**
 * `overflow: 'hidden'` clips the gradient, image and overlay to the rounded corners. The automatic
 * top margin pushes the date to the bottom edge when the card is taller than its text.
 */
const stylesFactory = createStyles(({ black }) => ({
  card: {
    backgroundColor: black,
    borderRadius: RADIUS,
    flexDirection: 'row',
    minHeight: 110,
    overflow: 'hidden',
    paddingHorizontal: 20,
    paddingVertical: 16,
  },
  // On phones, a height and width in percent would exclude the card's padding.
  image: { ...StyleSheet.absoluteFill, aspectRatio: 'auto' },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.67)' },
  textContainer: { flex: 1 },
  title: { marginBottom: 5 },
  date: { marginTop: 'auto', paddingTop: 10 },
  divider: { marginHorizontal: 20, width: 1 },
  reward: { alignItems: 'center', justifyContent: 'center', width: 91 },
}));
