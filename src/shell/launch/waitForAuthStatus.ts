import { authStatusSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

/** Resolves when the launch has checked whether somebody is signed in, which decides the first screen. */
export const waitForAuthStatus = (): Promise<{ isMember: boolean }> =>
  new Promise((resolve) => {
    const check = () => {
      const status = authStatusSelector(store.getState());
      if (status === 'unknown') return;
      unsubscribe();
      resolve({ isMember: status === 'authenticated' });
    };
    const unsubscribe = store.subscribe(check);
    check();
  });
