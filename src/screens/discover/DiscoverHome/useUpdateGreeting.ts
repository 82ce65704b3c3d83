import { cacheValue, readCachedValue } from '@framework/engagement/service/contentCache';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { useEffect, useSyncExternalStore } from 'react';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { useAppTimezone } from '@/core/dates/appTimezone';
import { formatInTimezone } from '@/core/dates/operations';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import { useMember } from '@/customer/account/useMember';

/** The key of the shopper's first name, which is stored and deleted together with the feeds. */
const NAME_KEY = '/firstName';

function getPartOfDay(hour: number): string {
  if (hour < 12) return 'Morning';
  return hour < 18 ? 'Afternoon' : 'Evening';
}

const QUARTER_MS = 15 * ONE_MINUTE_IN_MS;

/** Returns the start of the current quarter of an hour. In every time zone, a new hour starts with one. */
const getQuarterHour = (): number => Math.floor(Date.now() / QUARTER_MS) * QUARTER_MS;

function updateGreeting(firstName: unknown, time: number, zone: string): void {
  const [hour, dateToday] = formatInTimezone(time, zone, 'H/dddd, MMMM Do, YYYY').split('/');
  TarvikService.addDynamicData({
    firstName: firstName ?? '',
    greeting: `Good ${getPartOfDay(Number(hour))}`,
    dateToday,
  });
}

/**
 * Provides the greeting and the date for posts, and updates them when the shopper returns at another hour. Until a
 * member's record has loaded, the greeting contains the last stored name.
 */
export function useUpdateGreeting(): void {
  const member = useMember();
  const name = member.status === 'known' ? (member.account.firstName ?? '') : undefined;
  const isGuest = member.status === 'guest';
  const time = useSyncExternalStore(watchResume, getQuarterHour);
  const zone = useAppTimezone();
  // In an effect, since formatting the time for a time zone is slow on phones.
  useEffect(() => {
    if (isGuest || name !== undefined) {
      updateGreeting(name, time, zone);
      if (name) cacheValue(NAME_KEY, name);
      return;
    }
    let isCanceled = false;
    readCachedValue(NAME_KEY)
      .then((stored) => isCanceled || updateGreeting(stored, time, zone))
      .catch(logError);
    return () => {
      isCanceled = true;
    };
  }, [isGuest, name, time, zone]);
}
