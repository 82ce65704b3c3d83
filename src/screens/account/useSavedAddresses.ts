import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchSavedAddresses } from '@/customer/account/addresses';
import { useMember } from '@/customer/account/useMember';
import type { RootState } from '@/state/store';

/** The member's address book, read when a screen first needs it; for `QueryContent`. */
export function useSavedAddresses() {
  const dispatch = useDispatch();
  const { error, value } = useSelector(({ account }: RootState) => account.addresses);
  const isDue = useMember().status === 'known' && !value;
  // Begun before the screen is first seen: an empty book must not flash up.
  useLayoutEffect(() => {
    if (isDue) void fetchSavedAddresses(dispatch);
  }, [dispatch, isDue]);
  return {
    data: value,
    isError: Boolean(error),
    refetch: () => fetchSavedAddresses(dispatch),
  };
}
