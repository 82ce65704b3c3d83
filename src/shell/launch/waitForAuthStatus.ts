import { authStatusSelector } from '@/state/selectors/auth';
import type { AppStore } from '@/state/store';

/** Resolves when the launch has checked whether somebody is signed in, which decides the first screen. */
export const waitForAuthStatus = ({ getState, subscribe }: AppStore): Promise<{ isMember: boolean }> =>
  new Promise((resolve) => {
    const check = () => {
      const status = authStatusSelector(getState());
      if (status === 'unknown') return;
      unsubscribe();
      resolve({ isMember: status === 'authenticated' });
    };
    const unsubscribe = subscribe(check);
    check();
  });
