import { readStored, startKeeping } from '@framework/engagement/service/contentCache';
import { useEffect } from 'react';
import { formatDate } from '@/core/dates/operations';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import { updateTarvikLocalDynamicData } from '@/screens/discover/feed-config/feed';

/** The key of the shopper's first name, which is stored with the feeds and forgotten with them. */
const NAME_KEY = '/firstName';

function getPartOfDay(hour: number): string {
  if (hour < 12) return 'Morning';
  return hour < 18 ? 'Afternoon' : 'Evening';
}

function greet(firstName: unknown): void {
  const now = new Date();
  updateTarvikLocalDynamicData({
    firstName: firstName ?? '',
    greeting: `Good ${getPartOfDay(now.getHours())}`,
    dateToday: formatDate(now, 'dddd, MMMM Do, YYYY'),
  });
}

/** Fills in the greeting in posts. Until a member's record is there, the greeting has the name that was stored last. */
export function useGreeting(): void {
  const member = useMember();
  const name = member.status === 'known' ? (member.customer.firstName ?? '') : undefined;
  const isGuest = member.status === 'guest';
  useEffect(() => {
    if (isGuest || name !== undefined) {
      greet(name);
      if (name) startKeeping()([[NAME_KEY, JSON.stringify(name)]]);
      return;
    }
    let isOver = false;
    readStored(NAME_KEY)
      .then((kept) => isOver || greet(kept))
      .catch(logError);
    return () => {
      isOver = true;
    };
  }, [isGuest, name]);
}
