import { shallowEqual, useSelector } from 'react-redux';
import { accountSelector } from '@/state/selectors/account';
import { authStatusSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';

/** The facts that decide between the gates and Home. Each reset is logged with them. */
export type GateState = {
  authStatus: string;
  /** True with first and last name; the function `hasNameConfigured` asks for the first name alone. */
  hasNameConfigured: boolean;
  hasPassedStartGate: boolean;
  shouldShowCreateAccountGate: boolean;
  shouldShowStartGate: boolean;
};

type Named = { firstName?: string | null; lastName?: string | null };

/** Whether a member has both names. Without them, the create-account gate comes first. */
export const hasFullName = (account: Named | undefined): boolean =>
  Boolean(account?.firstName?.trim() && account.lastName?.trim());

function readGates(state: RootState): GateState {
  const authStatus = authStatusSelector(state);
  const account = accountSelector(state);
  const hasPassedStartGate = Boolean(state.flags.hasPassedStartGate);
  const hasNameConfigured = hasFullName(account);
  return {
    authStatus,
    hasNameConfigured,
    hasPassedStartGate,
    shouldShowCreateAccountGate: authStatus === 'authenticated' && Boolean(account) && !hasNameConfigured,
    shouldShowStartGate: authStatus === 'unauthenticated' && !hasPassedStartGate,
  };
}

/** Returns the same record until a fact changes, since a new one makes the navigator check its route. */
export const useGates = (): GateState => useSelector(readGates, shallowEqual);

export function getDueRoute(facts: GateState): 'StartGate' | 'CreateAccountGate' | 'Home' {
  if (facts.shouldShowStartGate) return 'StartGate';
  return facts.shouldShowCreateAccountGate ? 'CreateAccountGate' : 'Home';
}
