import { delay } from '@/core/utilities/timing';
import { authStatusSelector } from '@/state/selectors/auth';
import type { AppStore } from '@/state/store';

/** Waits until the launch knows whether somebody is signed in, which decides the first screen. */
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

/** Waits until the first screen is drawn, for work that must not delay it. */
export async function whenFirstScreenIsDrawn(store: AppStore): Promise<void> {
  await whenShopperIsKnown(store);
  // The screen is drawn in the next turn after the store's change.
  await delay(0);
}
