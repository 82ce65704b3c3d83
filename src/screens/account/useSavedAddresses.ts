import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { fetchSavedAddresses, isAddressBookStale } from '@/customer/account/addresses';
import { useMember } from '@/customer/account/useMember';
import type { RootState } from '@/state/store';

/** Returns the member's address book for `QueryContent`, and loads it whenever a screen with it opens. */
export function useSavedAddresses() {
  const dispatch = useDispatch();
  const { error, loading, value } = useSelector(({ account }: RootState) => account.addresses);
  const isMember = useMember().status === 'known';
  // A layout effect starts the request before the first paint, so that no empty address book flashes up.
  useLayoutEffect(() => {
    if (isMember) void fetchSavedAddresses(dispatch);
  }, [dispatch, isMember]);
  const isError = Boolean(error);
  const refetch = () => fetchSavedAddresses(dispatch);
  // Also called after a failed change, since the address book shows whether it was made.
  const refetchIfStale = () => {
    if (isError || isAddressBookStale()) return refetch();
  };
  useRefetchOnResume(isMember && !loading, refetchIfStale, error);
  return { data: value, isError, refetch };
}
