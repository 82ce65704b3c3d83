import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchSavedAddresses } from '@/customer/account/addresses';
import { useIsLoggedIn } from '@/state/query/useIsLoggedIn';
import type { RootState } from '@/state/store';

/** The member's address book, read when a screen first needs it; for `QueryContent`. */
export function useSavedAddresses() {
  const dispatch = useDispatch();
  const { error, loading, value } = useSelector(({ account }: RootState) => account.addresses);
  const isDue = useIsLoggedIn() && !value;
  // Begun before the screen is first seen: an empty book must not flash up.
  useLayoutEffect(() => {
    if (isDue) void fetchSavedAddresses(dispatch);
  }, [dispatch, isDue]);
  return {
    data: value,
    isError: Boolean(error),
    isLoading: loading,
    refetch: () => fetchSavedAddresses(dispatch),
  };
}
