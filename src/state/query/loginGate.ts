import { isAuthenticatedSelector } from '@/state/selectors/auth';
import type { AuthState } from '@/state/slices/auth';

type AuthStore = { getState: () => { auth: AuthState } };

/** Holds back the fetches of code outside the screen tree until somebody is known to be signed in. */
export function createLoginGate() {
  let store: AuthStore | undefined;
  return {
    injectStore: (given: AuthStore): void => {
      store = given;
    },
    isOpen: (): boolean => store !== undefined && isAuthenticatedSelector(store.getState()),
  };
}
