import { ACTIVITY_TYPE, OFFER_TYPE } from '@/core/enums/loyalty';
import { createDocument } from './createDocument';

/** The types by which the points history can be filtered. */
export type ActivityFilter = ACTIVITY_TYPE | OFFER_TYPE;

const isActivityType = (type: string): type is ACTIVITY_TYPE => Object.hasOwn(ACTIVITY_TYPE, type);
export const isOfferType = (type: string): type is OFFER_TYPE => Object.hasOwn(OFFER_TYPE, type);

/** Offers of every kind belong to the type `CustomerOffer`. */
export const mapActivityTypeToActivitySourceType = (activityType: string): ACTIVITY_TYPE =>
  isActivityType(activityType) ? activityType : ACTIVITY_TYPE.CustomerOffer;

const createPrefix = (types: readonly string[]) => (types.length ? `_${types.join('')}` : '');

/** Only the ids of offers are needed, so the query omits all other sources. */
function sourceFragment(activityTypes: readonly ActivityFilter[]) {
  const sources = activityTypes.map(mapActivityTypeToActivitySourceType);
  if (sources.length && !sources.includes(ACTIVITY_TYPE.CustomerOffer)) return undefined;
  const name = `${createPrefix(activityTypes.filter(isOfferType))}CustomerOfferActivity`;
  return { name, text: `fragment ${name} on CustomerOffer {\n  id\n}` };
}

/** Returns the name of the fragment for a filter, which queries include. */
export const getActivityFragmentName = (activityTypes: readonly ActivityFilter[] = []): string =>
  `${createPrefix(activityTypes)}UserActivity`;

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
