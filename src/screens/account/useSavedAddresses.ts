import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { addressesSelector } from '@/state/selectors/account';
import { fetchSavedAddresses } from '@/state/session/account/addresses';

/** The member's address book, read when a screen first needs it. */
export function useSavedAddresses() {
  const dispatch = useDispatch();
  const addresses = useSelector(addressesSelector);
  const isMissing = !addresses;
  // Begun before the screen is first seen: an empty book must not flash up.
  useLayoutEffect(() => {
    if (isMissing) void fetchSavedAddresses(dispatch);
  }, [dispatch, isMissing]);
  return addresses;
}
