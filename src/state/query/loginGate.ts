import { isAuthenticatedSelector } from '@/state/selectors/auth';
import type { AuthState } from '@/state/slices/auth';

type AuthStore = { getState: () => { auth: AuthState } };

/** Makes fetches outside of screens wait until somebody is signed in. */
export function createLoginGate() {
  let store: AuthStore | undefined;
  return {
    injectStore: (given: AuthStore): void => {
      store = given;
    },
    isOpen: (): boolean => store !== undefined && isAuthenticatedSelector(store.getState()),
  };
}
