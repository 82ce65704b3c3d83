import { readStored, startKeeping } from '@framework/engagement/service/contentCache';
import { useEffect, useSyncExternalStore } from 'react';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { useAppTimezone } from '@/core/dates/appTimezone';
import { formatInTimezone } from '@/core/dates/operations';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import { useMember } from '@/customer/account/useMember';
import { updateTarvikLocalDynamicData } from '@/screens/discover/feed-config/feed';

/** The key of the shopper's first name, which is stored with the feeds and forgotten with them. */
const NAME_KEY = '/firstName';

function getPartOfDay(hour: number): string {
  if (hour < 12) return 'Morning';
  return hour < 18 ? 'Afternoon' : 'Evening';
}

const QUARTER_MS = 15 * ONE_MINUTE_IN_MS;

/** The time at which the current quarter of an hour has begun. In every zone, a new hour begins with one. */
const getQuarter = (): number => Math.floor(Date.now() / QUARTER_MS) * QUARTER_MS;

function greet(firstName: unknown, time: number, zone: string): void {
  const [hour, dateToday] = formatInTimezone(time, zone, 'H/dddd, MMMM Do, YYYY').split('/');
  updateTarvikLocalDynamicData({
    firstName: firstName ?? '',
    greeting: `Good ${getPartOfDay(Number(hour))}`,
    dateToday,
  });
}

/**
 * Fills in the greeting and the date in posts, again when the shopper comes back at another hour. Until a member's
 * record is there, the greeting has the name that was stored last.
 */
export function useGreeting(): void {
  const member = useMember();
  const name = member.status === 'known' ? (member.customer.firstName ?? '') : undefined;
  const isGuest = member.status === 'guest';
  const time = useSyncExternalStore(watchResume, getQuarter);
  const zone = useAppTimezone();
  // The time is written after the screen is rendered, since a phone takes long to do so for a zone.
  useEffect(() => {
    if (isGuest || name !== undefined) {
      greet(name, time, zone);
      if (name) startKeeping()([[NAME_KEY, JSON.stringify(name)]]);
      return;
    }
    let isOver = false;
    readStored(NAME_KEY)
      .then((kept) => isOver || greet(kept, time, zone))
      .catch(logError);
    return () => {
      isOver = true;
    };
  }, [isGuest, name, time, zone]);
}
