/*
 * Picks what an activity shows as its reward, in a fixed order: a linked icon, then a thumbnail,
 * then points. `hasReward` and `getPoints` follow the same order as the component, so a card's
 * layout and its details match what is drawn.
 */
import { Image, StyleSheet } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { UserActivity } from '@/records/loyalty/records.generated';
import { appIcons, getAppIconName } from '@/theme/images/appIcons';
import { hasThumbnail } from './describeActivity';
import { formatPoints } from './formatPoints';

const strings = keys.id_v2.loyalty.activities;

const getIcon = ({ description, eventType }: UserActivity) =>
  eventType === 'ICON_LINKED' ? appIcons(getAppIconName(description ?? undefined)) : undefined;

/**
 * `|| undefined` also replaces false and an empty URL. Without it, the `??` in `hasReward` would
 * stop at false and never reach the points.
 */
const getThumbnail = (activity: UserActivity) =>
  (hasThumbnail(activity) && activity.primaryImageUrl) || undefined;

/**
 * Zero points without an image count as no reward, while -50 points count as one.
 */
export const hasReward = (activity: UserActivity): boolean =>
  Boolean(getIcon(activity) ?? getThumbnail(activity) ?? activity.loyaltyPoints);

/** Returns the points of an activity, if they are its visible reward. */
export const getPoints = (activity: UserActivity): string | undefined =>
  activity.loyaltyPoints && !getIcon(activity) && !getThumbnail(activity)
    ? `${formatPoints(activity.loyaltyPoints)} ${i18n.string(strings.loyaltyPoints)}`
    : undefined;

/** The reward of an activity: an icon, a product or points, which can be negative. */
export function ActivityReward({ activity, color }: { activity: UserActivity; color: string }) {
  const icon = getIcon(activity);
  if (icon) return <Image source={icon} style={styles.image} />;
  const thumbnail = getThumbnail(activity);
  if (thumbnail)
    return <MediaComponent imageWidth={IMAGE_SIZE} paused style={styles.image} url={thumbnail} />;
  // The 0 applies only if a caller renders this without checking `hasReward` first.
  return (
    <>
      <Text adjustsFontSizeToFit color={color} numberOfLines={1} type="georgia-xl">
        {formatPoints(activity.loyaltyPoints ?? 0)}
      </Text>
      <Text color={color} type="proxima-3xs">
        {i18n.string(strings.loyaltyPoints)}
      </Text>
    </>
  );
}

const IMAGE_SIZE = 70;

const styles = StyleSheet.create({
  image: { borderRadius: 9, height: IMAGE_SIZE, overflow: 'hidden', width: IMAGE_SIZE },
});
