import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { fetchSavedAddresses, isAddressBookStale } from '@/customer/account/addresses';
import { useMember } from '@/customer/account/useMember';
import type { RootState } from '@/state/store';

/** The member's address book, read whenever a screen with it opens; for `QueryContent`. */
export function useSavedAddresses() {
  const dispatch = useDispatch();
  const { error, loading, value } = useSelector(({ account }: RootState) => account.addresses);
  const isMember = useMember().status === 'known';
  // A layout effect begins to read before the first paint, so that no empty address book flashes up.
  useLayoutEffect(() => {
    if (isMember) void fetchSavedAddresses(dispatch);
  }, [dispatch, isMember]);
  const isError = Boolean(error);
  const refetch = () => fetchSavedAddresses(dispatch);
  // Also after a change that has failed: the book shows whether it was made.
  const readIfDue = () => {
    if (isError || isAddressBookStale()) return refetch();
  };
  useRefetchOnResume(isMember && !loading, readIfDue, error);
  return { data: value, isError, refetch };
}
