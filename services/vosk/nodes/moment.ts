import { localize } from '@services/seed/localizedText';
import { imageAt, type RequestContext } from '../context';
import type { Address, MomentRow } from '../data/moments.data';
import { dateFromToday } from '../days';
import { KM_PER_MILE, milesBetween, NEAR_MILES } from '../distance';
import { findStore } from './store';

const getPlace = ({ at }: MomentRow): Address | null =>
  typeof at === 'string' ? (findStore(at)?.address ?? null) : at;

/** Returns the distance to a moment, or undefined if the member's location is unknown. */
export function distanceTo({ position }: RequestContext, moment: MomentRow): number | undefined {
  const place = getPlace(moment);
  return position && place ? milesBetween(position, place) : undefined;
}

export const isNear = (context: RequestContext, moment: MomentRow) =>
  (distanceTo(context, moment) ?? Number.POSITIVE_INFINITY) <= NEAR_MILES;

export function momentNode(context: RequestContext, moment: MomentRow) {
  const { id, about, cover, isSecret, pictures, points, title } = moment;
  const miles = distanceTo(context, moment);
  const isMetric = context.shop.region !== 'US' && context.shop.region !== 'GB';
  const isUnlocked = context.member.moments.has(id);
  return {
    id,
    createdAt: dateFromToday(-400 + Number(id)),
    description: localize(context, about),
    distance:
      miles === undefined
        ? null
        : { unit: isMetric ? 'KM' : 'MI', value: Math.round(miles * (isMetric ? KM_PER_MILE : 1) * 10) / 10 },
    galleryImagesUrls: pictures.map(imageAt),
    hidden: Boolean(isSecret) && !isUnlocked,
    imageUrl: imageAt(pictures[0]),
    location: getPlace(moment),
    loyaltyPoints: points,
    redeemable: !isUnlocked && isNear(context, moment),
    secondaryImageUrl: cover ? imageAt(cover) : null,
    title: localize(context, title),
    unlocked: isUnlocked,
  };
}
