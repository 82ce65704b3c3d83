import { injectStoreToVoskDataSource } from '@/backend/client/reduxStore';
import { injectStoreToAppCheck } from '@/commerce/appCheckToken';
import { injectStoreToStoredBags } from '@/commerce/storefront/cart/storedBags';
import { injectStoreToGetLocale } from '@/core/locale/getLocale';
import { injectStoreToLocaleHelpers } from '@/core/locale/prefectureLanguage';
import { logError } from '@/core/logging/console';
import { injectStoreToLogging } from '@/core/logging/crashReports';
import { injectStoreToSentry } from '@/core/logging/filters';
import { injectSignOut, type Refused } from '@/core/session/signOut';
import { injectStoreToBluedot } from '@/reports/geofencing/zones';
import { injectStoreToQueries } from '@/state/query/loginGate';
import { injectStoreToRemoteConfig } from '@/state/remoteConfig/remoteConfig';
import type { AppStore } from '@/state/store';

const explainRefusal = (): void => {
  import('./showMembershipRefusal')
    .then(({ showMembershipRefusal }) => showMembershipRefusal())
    .catch(logError);
};

async function signOut(store: AppStore, refused: Refused): Promise<void> {
  const { endLostSession } = await import('@/customer/signOut/logout');
  await endLostSession(store.dispatch, refused === 'membership' ? explainRefusal : undefined);
}

/** Provides the global store to the modules outside of the component tree. Before that, they behave as for a guest. */
export function injectStore(store: AppStore): void {
  injectStoreToAppCheck(store);
  injectStoreToBluedot(store);
  injectStoreToStoredBags(store);
  injectStoreToVoskDataSource(store);
  injectStoreToGetLocale(store);
  injectStoreToQueries(store);
  injectStoreToLocaleHelpers(store);
  injectStoreToLogging(store);
  injectStoreToRemoteConfig(store);
  injectStoreToSentry(store);
  injectSignOut((refused) => signOut(store, refused));
}
