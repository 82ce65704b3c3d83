import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { accountErrorSelector, accountSelector } from '@/state/selectors/account';
import { authStatusSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

const PATIENCE_MS = 2 * ONE_SECOND_IN_MS;

function isMemberComing(): boolean {
  const state = store.getState();
  const isMember = authStatusSelector(state) !== 'unauthenticated';
  return isMember && !accountSelector(state) && accountErrorSelector(state) === undefined;
}

/** Settles when the member's record is there, or not to be waited for. Nothing is to be waited for without a member. */
export function awaitMember(): Promise<void> | undefined {
  if (!isMemberComing()) return undefined;
  const known = new Promise<void>((resolve) => {
    const stopWatching = store.subscribe(() => {
      if (isMemberComing()) return;
      stopWatching();
      resolve();
    });
  });
  return Promise.race([known, delay(PATIENCE_MS)]);
}
