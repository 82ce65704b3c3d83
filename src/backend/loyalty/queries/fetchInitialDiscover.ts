import { CUSTOMER_KEY, introduce } from '@/backend/loyalty/customer/introduce';
import { openProgram } from '@/backend/loyalty/openProgram';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { startGeoTriggering } from '@/reports/geofencing/geofencing';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { getLocationAccuracyPermission } from '@/state/permissions/permissions';
import { type FetchOptions, fetchQuery } from '@/state/query/fetchQuery';
import { setQueryData } from '@/state/query/setQueryData';

let store: { dispatch: Dispatch } | undefined;

export function injectStoreToFetchInitialDiscover(given: { dispatch: Dispatch }): void {
  store = given;
}

async function welcomeCustomer(customer: VoskCustomer, isInZone: boolean): Promise<void> {
  setQueryData(CUSTOMER_KEY, customer);
  void introduce(customer);
  if (store && !customer.preferenceQuizzCompletedAt) {
    setStoreFlag(store.dispatch, 'showOnboardingStyleQuiz', true);
  }
  if (isInZone || (await getLocationAccuracyPermission()) === 'full') startGeoTriggering().catch(logError);
}

async function getInitialDiscover() {
  const isInZone = await restoreZone(store?.dispatch);
  const answer = await (await openProgram()).getInitialDiscover();
  const { currentCustomer } = answer.data;
  if (!currentCustomer) return undefined;
  await welcomeCustomer(currentCustomer, isInZone);
  return answer;
}

type Options = Pick<FetchOptions<unknown>, 'allowUnauthenticated' | 'refetch'>;

/** What the Discover tab opens with, for code outside the screens. */
export const fetchInitialDiscover = (options?: Options) =>
  fetchQuery(['vosk', 'initial-discover'], getInitialDiscover, options);
