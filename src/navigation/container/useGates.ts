import { shallowEqual, useSelector } from 'react-redux';
import { accountSelector } from '@/state/selectors/account';
import { authStatusSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';

/** The state that decides between the gates and Home. It is logged with each reset. */
export type GateState = {
  authStatus: string;
  hasNameConfigured: boolean;
  hasPassedStartGate: boolean;
  shouldShowCreateAccountGate: boolean;
  shouldShowStartGate: boolean;
};

type Names = { firstName?: string | null; lastName?: string | null };

/** Returns whether a member has both names. Otherwise they see the create-account gate. */
export const hasFullName = (account: Names | undefined): boolean =>
  Boolean(account?.firstName?.trim() && account.lastName?.trim());

function selectGateState(state: RootState): GateState {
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

/** Returns the same record until a value changes: after each new one, the navigator checks which route is due. */
export const useGates = (): GateState => useSelector(selectGateState, shallowEqual);

export function getDueRoute(gates: GateState): 'StartGate' | 'CreateAccountGate' | 'Home' {
  if (gates.shouldShowStartGate) return 'StartGate';
  return gates.shouldShowCreateAccountGate ? 'CreateAccountGate' : 'Home';
}
