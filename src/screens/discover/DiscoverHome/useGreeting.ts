import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { formatDate } from '@/core/dates';
import { updateTarvikLocalDynamicData } from '@/screens/discover/feed-config/feed';
import { accountSelector } from '@/state/selectors/account';

function getPartOfDay(hour: number): string {
  if (hour < 12) return 'Morning';
  return hour < 18 ? 'Afternoon' : 'Evening';
}

/** What posts greet the shopper with. */
export function useGreeting(): void {
  const account = useSelector(accountSelector);
  useEffect(() => {
    const now = new Date();
    updateTarvikLocalDynamicData({
      firstName: account?.firstName ?? '',
      greeting: `Good ${getPartOfDay(now.getHours())}`,
      dateToday: formatDate(now, 'dddd, MMMM Do, YYYY'),
    });
  }, [account]);
}
