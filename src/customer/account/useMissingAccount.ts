import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { watchReturns } from '@/core/query/returns';
import { accountLoadingSelector, accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';
import { bringInMissing } from './missingCustomer';

const FIRST_WAIT_MS = 5 * ONE_SECOND_IN_MS;
const LONGEST_WAIT_MS = 2 * ONE_MINUTE_IN_MS;

const isAccountMissing = (state: RootState): boolean =>
  isAuthenticatedSelector(state) && !accountSelector(state) && !accountLoadingSelector(state);

/**
 * Loads the record of a signed-in customer again if it could not be read, since most of the app needs it. It tries when
 * the shopper returns to the app, and with growing waits.
 */
export function useMissingAccount(): void {
  const isMissing = useSelector(isAccountMissing);
  const isKnown = useSelector(accountSelector) !== undefined;
  const wait = useRef(FIRST_WAIT_MS);
  useEffect(() => {
    if (isKnown) wait.current = FIRST_WAIT_MS;
  }, [isKnown]);
  useEffect(() => {
    if (!isMissing) return;
    const ask = () => void bringInMissing().catch(logError);
    const timer = setTimeout(ask, wait.current);
    wait.current = Math.min(2 * wait.current, LONGEST_WAIT_MS);
    const endWatch = watchReturns(ask);
    return () => {
      clearTimeout(timer);
      endWatch();
    };
  }, [isMissing]);
}
