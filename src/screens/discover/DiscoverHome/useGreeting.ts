import { readStored, startKeeping } from '@framework/engagement/service/contentCache';
import { useEffect, useSyncExternalStore } from 'react';
import { formatDate } from '@/core/dates/operations';
import { logError } from '@/core/logging/console';
import { watchReturns } from '@/core/query/returns';
import { useMember } from '@/customer/account/useMember';
import { updateTarvikLocalDynamicData } from '@/screens/discover/feed-config/feed';

/** The key of the shopper's first name, which is stored with the feeds and forgotten with them. */
const NAME_KEY = '/firstName';

function getPartOfDay(hour: number): string {
  if (hour < 12) return 'Morning';
  return hour < 18 ? 'Afternoon' : 'Evening';
}

/** The time at which the current hour has begun. */
const getHour = (): number => new Date().setMinutes(0, 0, 0);

function greet(firstName: unknown, hour: number): void {
  updateTarvikLocalDynamicData({
    firstName: firstName ?? '',
    greeting: `Good ${getPartOfDay(new Date(hour).getHours())}`,
    dateToday: formatDate(hour, 'dddd, MMMM Do, YYYY'),
  });
}

/**
 * Fills in the greeting and the date in posts, anew when the shopper comes back at another hour. Until a member's record
 * is there, the greeting has the name that was stored last.
 */
export function useGreeting(): void {
  const member = useMember();
  const name = member.status === 'known' ? (member.customer.firstName ?? '') : undefined;
  const isGuest = member.status === 'guest';
  const hour = useSyncExternalStore(watchReturns, getHour);
  useEffect(() => {
    if (isGuest || name !== undefined) {
      greet(name, hour);
      if (name) startKeeping()([[NAME_KEY, JSON.stringify(name)]]);
      return;
    }
    let isOver = false;
    readStored(NAME_KEY)
      .then((kept) => isOver || greet(kept, hour))
      .catch(logError);
    return () => {
      isOver = true;
    };
  }, [hour, isGuest, name]);
}
