import { delay } from '@/core/utilities/timing';
import { authStatusSelector } from '@/state/selectors/auth';
import type { AppStore } from '@/state/store';

/** Settles as soon as the first screen can be drawn: whether somebody is signed in decides which one it is. */
export const whenShopperIsKnown = ({ getState, subscribe }: AppStore): Promise<{ isMember: boolean }> =>
  new Promise((resolve) => {
    const look = () => {
      const status = authStatusSelector(getState());
      if (status === 'unknown') return;
      unsubscribe();
      resolve({ isMember: status === 'authenticated' });
    };
    const unsubscribe = subscribe(look);
    look();
  });

/** For what nobody waits for: it must not hold up the first screen. */
export async function whenFirstScreenIsDrawn(store: AppStore): Promise<void> {
  await whenShopperIsKnown(store);
  // The store's news are drawn before anything else happens.
  await delay(0);
}
