import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useLasting } from '@/core/utilities/useLasting';
import { useMember } from '@/customer/account/useMember';

const PATIENCE_MS = 5 * ONE_SECOND_IN_MS;

/**
 * The list of brands stands below a member's favourites, and waits for them a few seconds. Later ones stay away until
 * the shopper has left the page: the list would move under a finger.
 */
export function useFavoritesInTime(): { isAwaited: boolean; isMissed: boolean } {
  const { status } = useMember();
  const { isLoading: isReading } = useVoskCustomerQuery();
  const isLoading = status === 'loading' || isReading;
  const isFocused = useIsFocused();
  const [isMissed, setMissed] = useState(false);
  const isLate = useLasting(isLoading, PATIENCE_MS);
  if (isLate && !isMissed) setMissed(true);
  if (isMissed && !isLoading && !isFocused) setMissed(false);
  return { isAwaited: isLoading && !isMissed, isMissed };
}
