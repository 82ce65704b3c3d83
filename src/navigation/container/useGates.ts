import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useStoreFlag } from '@/core/store/flags';
import { accountLoadingSelector, accountSelector } from '@/state/selectors/account';
import { authStatusSelector } from '@/state/selectors/auth';

/** What decides which screen the app may show: noted with each reset. */
export type GateFacts = {
  accountLoading: boolean;
  authStatus: string;
  hasNameConfigured: boolean;
  hasPassedStartGate: boolean;
  shouldShowCreateAccountGate: boolean;
  shouldShowStartGate: boolean;
};

const isFilled = (name?: string | null): boolean => Boolean(name?.trim());

export function useGates(): GateFacts {
  const authStatus = useSelector(authStatusSelector);
  const account = useSelector(accountSelector);
  const accountLoading = Boolean(useSelector(accountLoadingSelector));
  const hasPassedStartGate = Boolean(useStoreFlag('hasPassedStartGate'));
  const hasNameConfigured = isFilled(account?.firstName) && isFilled(account?.lastName);
  const shouldShowCreateAccountGate =
    authStatus === 'authenticated' && !accountLoading && Boolean(account) && !hasNameConfigured;
  const shouldShowStartGate = authStatus === 'unauthenticated' && !hasPassedStartGate;
  // Stays the same record until a fact changes, since only a change may move the shopper.
  return useMemo(
    () => ({
      accountLoading,
      authStatus,
      hasNameConfigured,
      hasPassedStartGate,
      shouldShowCreateAccountGate,
      shouldShowStartGate,
    }),
    [
      accountLoading,
      authStatus,
      hasNameConfigured,
      hasPassedStartGate,
      shouldShowCreateAccountGate,
      shouldShowStartGate,
    ],
  );
}

export function getDueRoute(facts: GateFacts): 'StartGate' | 'CreateAccountGate' | 'Home' {
  if (facts.shouldShowStartGate) return 'StartGate';
  return facts.shouldShowCreateAccountGate ? 'CreateAccountGate' : 'Home';
}
