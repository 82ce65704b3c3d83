import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useReadOnReturn } from '@/core/query/useReadOnReturn';
import { fetchSavedAddresses } from '@/customer/account/addresses';
import { useMember } from '@/customer/account/useMember';
import type { RootState } from '@/state/store';

/** The member's address book, read when a screen first needs it; for `QueryContent`. */
export function useSavedAddresses() {
  const dispatch = useDispatch();
  const { error, value } = useSelector(({ account }: RootState) => account.addresses);
  const isDue = useMember().status === 'known' && !value;
  // A layout effect begins to read before the first paint, so that no empty address book flashes up.
  useLayoutEffect(() => {
    if (isDue) void fetchSavedAddresses(dispatch);
  }, [dispatch, isDue]);
  const isError = Boolean(error);
  const refetch = () => fetchSavedAddresses(dispatch);
  // After a change that has failed, the book shows what became of it.
  useReadOnReturn(isError, refetch);
  return { data: value, isError, refetch };
}
