import type { PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { SignInOrJoin } from '@/screens/id/SignInOrJoin/SignInOrJoin';
import { useIsLoggedIn } from '@/state/query/useIsLoggedIn';
import { accountLoadingSelector } from '@/state/selectors/account';

/** What only members have. Guests, whom a link may lead here, find the way in. */
export function MembersOnly({ children }: PropsWithChildren) {
  const isLoggedIn = useIsLoggedIn();
  const isLoading = useSelector(accountLoadingSelector);
  if (isLoggedIn) return children;
  return isLoading ? <LoadingScreen /> : <SignInOrJoin />;
}
