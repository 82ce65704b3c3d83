import { LinearGradient } from 'expo-linear-gradient';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { Moment } from '@/records/loyalty/records.generated';
import { FULL_WIDTH_CARD_RATIO } from '@/screens/id/access/AccessLoyaltyLiveCard';
import { formatPoints } from '@/screens/id/history/formatPoints';
import { createStyles, useStyles } from '@/theme/styles';
import { useCheckIn } from './useCheckIn';

/** `hidden` means that the points are secret until the member checks in. */
export type MomentFields = Pick<
  Moment,
  'distance' | 'hidden' | 'id' | 'imageUrl' | 'loyaltyPoints' | 'redeemable' | 'title' | 'unlocked'
> & { secondaryImageUrl?: string | null };

type Props = {
  moment: MomentFields;
  /** The minimum height. By default the card has its usual aspect ratio. */
  height?: number;
  /** Shows a thumbnail instead of playing the video. */
  paused?: boolean;
  rounded?: boolean;
};

const strings = keys.id_v2.loyalty.moments;
const units: Partial<Record<string, string>> = { MI: 'mi', KM: 'km' };

function getDistanceText({ distance, unlocked }: MomentFields): string | undefined {
  if (unlocked) return i18n.string(strings.unlocked);
  if (!distance?.value) return undefined;
  const unit = distance.unit ?? '';
  return i18n.string(strings.distance, { distance: Math.round(distance.value), unit: units[unit] ?? unit });
}

type CheckInMessage = { isProblem: boolean; text: string };

type CheckInStatus = Pick<ReturnType<typeof useCheckIn>, 'hasFailed' | 'isLocationNeeded'>;

/** Returns a message if the member may be able to check in, or if their check-in has failed. */
function getCheckInMessage(
  { distance, hidden, redeemable, unlocked }: MomentFields,
  { hasFailed, isLocationNeeded }: CheckInStatus,
): CheckInMessage | undefined {
  // Without a distance the member's position is unknown, so they may be nearby.
  const mayBeNearby = redeemable || typeof distance?.value !== 'number';
  if (unlocked || (hidden && !mayBeNearby)) return undefined;
  const problem = isLocationNeeded
    ? keys.permissions.enableLocationMessage
    : hasFailed && strings.errorRedeem;
  if (problem) return { isProblem: true, text: i18n.string(problem) };
  return mayBeNearby ? { isProblem: false, text: i18n.string(strings.checkIn) } : undefined;
}

/** A moment: a place where members can check in for points. */
export function MomentCard({ height, moment, paused, rounded }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { isPending, press, ...checkInStatus } = useCheckIn(moment);
  const { hidden, imageUrl, loyaltyPoints, secondaryImageUrl, title } = moment;
  const distanceText = getDistanceText(moment);
  const textColor = palette.textButtonLabelPrimary;
  const points = loyaltyPoints && !hidden ? formatPoints(loyaltyPoints) : '—';
  const message = getCheckInMessage(moment, checkInStatus);
  return (
    <Pressable
      accessibilityLabel={title ?? undefined}
      accessibilityRole="button"
      details={[message?.text, distanceText, points]}
      onPress={press}
      style={[styles.card, rounded && styles.rounded]}
    >
      <MediaComponent paused={paused} style={styles.image} url={secondaryImageUrl || imageUrl || undefined} />
      <LinearGradient {...GRADIENT} style={StyleSheet.absoluteFill} />
      <View style={[styles.spacer, height ? { height } : { aspectRatio: FULL_WIDTH_CARD_RATIO }]} />
      <View style={styles.textContainer}>
        {title && (
          <View style={styles.top}>
            <Text
              color={textColor}
              numberOfLines={3}
              style={styles.title}
              textAlign="center"
              type="georgia-2xl"
            >
              {title}
            </Text>
            <View style={styles.checkIn}>
              {isPending ? (
                <ActivityIndicator color={palette.white} />
              ) : (
                message && <CheckInNote {...message} />
              )}
            </View>
          </View>
        )}
        <View style={styles.footer}>
          {distanceText && (
            <Text color={textColor} type="proxima-bold-2xs">
              {distanceText}
            </Text>
          )}
          <Text color={textColor} style={styles.points} type="georgia-md">
            {points}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

function CheckInNote({ isProblem, text }: CheckInMessage) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <View style={styles.note}>
      {isProblem ? (
        <Text color={palette.textErrorSecondary} textAlign="center" type="proxima-regular-2xs">
          {text}
        </Text>
      ) : (
        <Text color={palette.textButtonLabelPrimary} type="proxima-bold-2xs">
          {text}
        </Text>
      )}
    </View>
  );
}

const GRADIENT = {
  colors: ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)'],
  locations: [0.1909, 0.8701],
} as const;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  card: { backgroundColor: systemBackgroundPrimary, flexDirection: 'row', width: '100%' },
  rounded: { borderRadius: 16, overflow: 'hidden' },
  image: { height: '100%', position: 'absolute', width: '100%' },
  // An empty view behind the content that sets the card's minimum height.
  spacer: { alignSelf: 'flex-start', marginRight: '-100%', width: '100%' },
  textContainer: { paddingBottom: 20, paddingHorizontal: 20, width: '100%' },
  top: { paddingHorizontal: 20, paddingTop: 40 },
  title: {
    textShadowColor: 'rgba(0, 0, 0, 0.7)',
    textShadowOffset: { height: 1, width: 0 },
    textShadowRadius: 10,
  },
  checkIn: { alignItems: 'center', justifyContent: 'center', minHeight: 40, paddingTop: 8 },
  // Readable on any image.
  note: {
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
    borderRadius: 14,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  footer: { alignItems: 'flex-end', columnGap: 8, flexDirection: 'row', flexWrap: 'wrap', marginTop: 'auto' },
  points: { marginLeft: 'auto' },
}));
