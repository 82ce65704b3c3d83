import { injectStoreToGetLocale } from '@/core/locale/getLocale';
import { injectStoreToLocaleHelpers } from '@/core/locale/prefectureLanguage';
import { logError } from '@/core/logging/console';
import { injectStoreToLogging } from '@/core/logging/crashReports';
import { injectStoreToSentry } from '@/core/logging/filters';
import { injectSignOut, type Refused } from '@/core/session/signOut';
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

/** Provides the global store to `src/core/`, which can't import it. All other modules do. */
export function injectStore(store: AppStore): void {
  injectStoreToGetLocale(store);
  injectStoreToLocaleHelpers(store);
  injectStoreToLogging(store);
  injectStoreToSentry(store);
  injectSignOut((refused) => signOut(store, refused));
}
