import { getAppStore } from '@/backend/client/appStore';
import { noteMissingQuiz, voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { introduce } from '@/backend/loyalty/customer/introduce';
import { openProgram } from '@/backend/loyalty/openProgram';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { startGeoTriggering } from '@/reports/geofencing/geofencing';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { getLocationAccuracyPermission } from '@/state/permissions/permissions';
import { defineQuery } from '@/state/query/defineQuery';

async function welcomeCustomer(customer: VoskCustomer, isInZone: boolean): Promise<void> {
  voskCustomerQuery().write(customer);
  void introduce(customer);
  noteMissingQuiz(customer);
  if (isInZone || (await getLocationAccuracyPermission()) === 'full') startGeoTriggering().catch(logError);
}

/**
 * The first request when the app opens. It also sends the back-end the member's location, and checks whether they are
 * in a store.
 */
export const initialDiscoverQuery = defineQuery(() => ({
  key: ['vosk', 'initial-discover'],
  async fetch() {
    const isInZone = await restoreZone(getAppStore()?.dispatch);
    const { currentCustomer } = (await (await openProgram()).getInitialDiscover()).data;
    if (!currentCustomer) return undefined;
    await welcomeCustomer(currentCustomer, isInZone);
    return { currentCustomer };
  },
}));
