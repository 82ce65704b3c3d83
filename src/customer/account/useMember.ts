import { useSelector } from 'react-redux';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountErrorSelector, accountSelector } from '@/state/selectors/account';
import { authStatusSelector } from '@/state/selectors/auth';

type Member = { status: 'guest' | 'loading' | 'failed' } | { status: 'known'; account: CustomerAccount };

/**
 * Returns the shopper's account at the shop. "failed" means that they are signed in, but the record can't be loaded yet:
 * the app keeps trying. Show a sign-in only to guests.
 */
export function useMember(): Member {
  const authStatus = useSelector(authStatusSelector);
  const customer = useSelector(accountSelector);
  const error = useSelector(accountErrorSelector);
  if (authStatus === 'unauthenticated') return { status: 'guest' };
  if (customer) return { status: 'known', account: customer };
  return { status: error === undefined ? 'loading' : 'failed' };
}
