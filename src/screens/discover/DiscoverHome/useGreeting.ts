import { readStored, startKeeping } from '@framework/engagement/service/contentCache';
import { getTimeZone } from '@platform/device/localization';
import { useEffect, useSyncExternalStore } from 'react';
import { formatInTimezone } from '@/core/dates/operations';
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

/** The hour and the day on the phone's clock. */
const readClock = (): string => formatInTimezone(undefined, getTimeZone(), 'H/dddd, MMMM Do, YYYY');

function greet(firstName: unknown, clock: string): void {
  const [hour, dateToday] = clock.split('/');
  updateTarvikLocalDynamicData({
    firstName: firstName ?? '',
    greeting: `Good ${getPartOfDay(Number(hour))}`,
    dateToday,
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
  const clock = useSyncExternalStore(watchReturns, readClock);
  useEffect(() => {
    if (isGuest || name !== undefined) {
      greet(name, clock);
      if (name) startKeeping()([[NAME_KEY, JSON.stringify(name)]]);
      return;
    }
    let isOver = false;
    readStored(NAME_KEY)
      .then((kept) => isOver || greet(kept, clock))
      .catch(logError);
    return () => {
      isOver = true;
    };
  }, [clock, isGuest, name]);
}
