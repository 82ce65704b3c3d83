import { requestVosk } from '@/backend/client/requestVosk';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { startGeoTriggering } from '@/reports/geofencing/geofencing';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { approximateLocationPermission, RESULTS } from '@/state/permissions/permissions';
import { defineQuery } from '@/state/query/defineQuery';
import { initialDiscoverQuery } from './tabStart.documents';

/** Loads the member's record, and sends the back-end their location with it. */
async function requestCustomerWithLocation(): Promise<VoskCustomer> {
  const { currentCustomer } = await requestVosk(initialDiscoverQuery, {}, { updateLocation: true });
  if (!currentCustomer) throw new Error('The response lacks the member.');
  return currentCustomer;
}

/**
 * The initial data of Home: the member's record, which another screen may have loaded before, and whether the member is
 * in a store.
 */
export const homeCustomerQuery = defineQuery(() => ({
  key: ['vosk', 'initial-discover'],
  async fetch() {
    const isInZone = await restoreZone();
    const customer = await voskCustomerQuery(requestCustomerWithLocation).fetch({ refetch: 'always' });
    if (!customer) return undefined;
    if (isInZone || (await approximateLocationPermission.check()) === RESULTS.GRANTED) {
      startGeoTriggering().catch(logError);
    }
    return customer;
  },
}));
