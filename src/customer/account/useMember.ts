import { useSelector } from 'react-redux';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountErrorSelector, accountSelector } from '@/state/selectors/account';
import { authStatusSelector } from '@/state/selectors/auth';
import { retryCustomer } from './customerRetry';

export type Member =
  | { status: 'guest' }
  | { status: 'loading' }
  /** Signed in, but the record can't be loaded yet. The app keeps trying; `retry` tries at once. */
  | { status: 'failed'; retry: () => Promise<void> }
  | { status: 'known'; customer: CustomerAccount };

/**
 * Returns the shopper's account at the shop: a guest, or a customer who is known, loading or failed. Show a sign-in
 * only to guests.
 */
export function useMember(): Member {
  const authStatus = useSelector(authStatusSelector);
  const customer = useSelector(accountSelector);
  const error = useSelector(accountErrorSelector);
  if (authStatus === 'unauthenticated') return { status: 'guest' };
  if (customer) return { status: 'known', customer };
  return error === undefined ? { status: 'loading' } : { status: 'failed', retry: retryCustomer };
}
