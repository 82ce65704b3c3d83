import { ACTIVITY_TYPE, OFFER_TYPE } from '@/core/enums/loyalty';
import { createDocument } from './createDocument';

/** What the points history can be narrowed down to. */
export type ActivityFilter = ACTIVITY_TYPE | OFFER_TYPE;

const isActivityType = (type: string): type is ACTIVITY_TYPE => Object.hasOwn(ACTIVITY_TYPE, type);
const isOfferType = (type: string): type is OFFER_TYPE => Object.hasOwn(OFFER_TYPE, type);

/** Every kind of offer comes from a customer's offer. */
export const mapActivityTypeToActivitySourceType = (activityType: string): ACTIVITY_TYPE =>
  isActivityType(activityType) ? activityType : ACTIVITY_TYPE.CustomerOffer;

export const mapActivityTypeToOfferType = (activityType: string): OFFER_TYPE | undefined =>
  isOfferType(activityType) ? activityType : undefined;

const suffix = (types: readonly string[]) => (types.length ? `_${types.join('')}` : '');

/** Of all sources, only offers are opened by their id. */
function sourceFragment(activityTypes: readonly ActivityFilter[]) {
  const sources = activityTypes.map(mapActivityTypeToActivitySourceType);
  if (sources.length && !sources.includes(ACTIVITY_TYPE.CustomerOffer)) return undefined;
  const name = `${suffix(activityTypes.filter(isOfferType))}CustomerOfferActivity`;
  return { name, text: `fragment ${name} on CustomerOffer {\n  id\n}` };
}

/** The name under which an operation spreads the fragment of the same filter. */
export const getActivityFragmentName = (activityTypes: readonly ActivityFilter[] = []): string =>
  `${suffix(activityTypes)}UserActivity`;

export function activityFragment(activityTypes: readonly ActivityFilter[] = []): string {
  const source = sourceFragment(activityTypes);
  return createDocument(
    `fragment ${getActivityFragmentName(activityTypes)} on UserActivity {
  id
  description
  eventAt
  eventType
  loyaltyPoints
  mobileAppResourceId
  primaryImageUrl
  secondaryImageUrls
  source {
    __typename${source ? `\n    ...${source.name}` : ''}
  }
  title
}`,
    ...(source ? [source.text] : []),
  );
}
