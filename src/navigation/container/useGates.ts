import { shallowEqual, useSelector } from 'react-redux';
import { accountSelector } from '@/state/selectors/account';
import { authStatusSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';

/** What decides which screen the app may show: noted with each reset. */
export type GateFacts = {
  authStatus: string;
  /** Both names; the function of this name asks for the first alone. */
  hasNameConfigured: boolean;
  hasPassedStartGate: boolean;
  shouldShowCreateAccountGate: boolean;
  shouldShowStartGate: boolean;
};

const isFilled = (name?: string | null): boolean => Boolean(name?.trim());

function readGates(state: RootState): GateFacts {
  const authStatus = authStatusSelector(state);
  const account = accountSelector(state);
  const hasPassedStartGate = Boolean(state.flags.hasPassedStartGate);
  const hasNameConfigured = isFilled(account?.firstName) && isFilled(account?.lastName);
  return {
    authStatus,
    hasNameConfigured,
    hasPassedStartGate,
    shouldShowCreateAccountGate: authStatus === 'authenticated' && Boolean(account) && !hasNameConfigured,
    shouldShowStartGate: authStatus === 'unauthenticated' && !hasPassedStartGate,
  };
}

/** Gives the same record until a fact changes, since only a change may move the shopper. */
export const useGates = (): GateFacts => useSelector(readGates, shallowEqual);

export function getDueRoute(facts: GateFacts): 'StartGate' | 'CreateAccountGate' | 'Home' {
  if (facts.shouldShowStartGate) return 'StartGate';
  return facts.shouldShowCreateAccountGate ? 'CreateAccountGate' : 'Home';
}
