import { createRetry } from '@framework/http/createRetry';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { logError } from '@/core/logging/console';
import { watchReturns } from '@/core/query/returns';
import { accountLoadingSelector, accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';
import { bringInMissing } from './missingCustomer';

const isAccountMissing = (state: RootState): boolean =>
  isAuthenticatedSelector(state) && !accountSelector(state) && !accountLoadingSelector(state);

const ask = () => void bringInMissing().catch(logError);

/**
 * Loads the record of a signed-in customer again if it could not be read, since most of the app needs it. It tries when
 * the shopper returns to the app, and with growing waits.
 */
export function useMissingAccount(): void {
  const isMissing = useSelector(isAccountMissing);
  const isKnown = useSelector(accountSelector) !== undefined;
  const [retry] = useState(() => createRetry(ask));
  useEffect(() => {
    if (isKnown) retry.restart();
  }, [isKnown, retry]);
  useEffect(() => {
    if (!isMissing) return;
    retry.plan();
    const endWatch = watchReturns(ask);
    return () => {
      retry.stop();
      endWatch();
    };
  }, [isMissing, retry]);
}
