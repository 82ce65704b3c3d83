import { requestVosk } from '@/backend/client/requestVosk';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { logError } from '@/core/logging/console';
import type { Distance } from '@/records/loyalty/records.generated';
import { setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { startGeoTriggering } from '@/reports/geofencing/geofencing';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { defineQuery } from '@/state/query/defineQuery';
import { specialFeaturesQuery } from '../discounts/queries';
import { nearestMomentsQuery } from './moments';
import { loyaltyCardsQuery } from './offers';
import { initialLoyalty1Query, initialLoyalty2Query } from './tabStart.documents';

/* The two requests that the loyalty tab starts with: the open offers, and everything else on its first screen. */

export const initialAccessOffersQuery = defineQuery(() => ({
  key: ['vosk', 'initial-loyalty-1'],
  fetch: () => requestVosk(initialLoyalty1Query, {}, { updateLocation: true }),
}));

/** Five miles, in both units. */
const nearDistances = { MI: 5, KM: 8.04672 };

const isNear = ({ unit, value }: Distance): boolean =>
  unit !== null && value !== null && value < nearDistances[unit];

/**
 * Also seeds the query cache for two other screens and the nearest moments, and starts geofencing if the member is in a
 * store or near one.
 */
export const loyaltyTabQuery = defineQuery(() => ({
  key: ['vosk', 'initial-loyalty-2'],
  async fetch() {
    const isInZone = await restoreZone();
    const hasChanged = createChangeDetector();
    const response = await requestVosk(initialLoyalty2Query, {}, { updateLocation: true });
    const { customerExtra, loyaltyCards, moments } = response;
    const distance = moments?.edges?.[0]?.node?.distance;
    if (isInZone || (distance && isNear(distance))) startGeoTriggering().catch(logError);
    setAnalyticsUserProperties(undefined, customerExtra ?? {}).catch(logError);
    nearestMomentsQuery().fill(moments, hasChanged);
    const specialFeatures = customerExtra?.specialFeatures;
    if (specialFeatures) specialFeaturesQuery().fill({ specialFeatures: { specialFeatures } }, hasChanged);
    const cards = loyaltyCards?.edges && { ...loyaltyCards, edges: loyaltyCards.edges };
    if (cards) loyaltyCardsQuery().fill({ pages: [cards], pageParams: [undefined] }, hasChanged);
    return response;
  },
}));
