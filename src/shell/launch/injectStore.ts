import { logError } from '@/core/logging/console';
import { injectSignOut, type Refused } from '@/core/session/signOut';
import { connectStore } from '@/core/store/connectedStore';
import { store } from '@/state/store';

const explainRefusal = (): void => {
  import('./showMembershipRefusal')
    .then(({ showMembershipRefusal }) => showMembershipRefusal())
    .catch(logError);
};

async function signOut(refused: Refused): Promise<void> {
  const { endLostSession } = await import('@/customer/signOut/logout');
  await endLostSession(refused === 'membership' ? explainRefusal : undefined);
}

/** Provides `src/core/` with what it can't import: the global store and the sign-out. All other modules import them. */
export function injectStore(): void {
  connectStore(store);
  injectSignOut(signOut);
}
