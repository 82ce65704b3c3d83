import { useEffect, useState } from 'react';
import { initialLoyalty1Query } from '@/backend/loyalty/queries/startUp';
import { type Offers, withoutExpired } from '@/backend/loyalty/withoutExpired';
import { toISOString } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import { watchClock } from '@/core/dates/watchClock';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getNodes } from '@/state/query/infiniteDataToData';

/** Reads offers for a screen. An open one leaves at its end, also while it is on show. */

type Shown = Offers | null | undefined;

/** Moves the time on when the next of these offers ends. */
function useNextEnd(lists: readonly Shown[], now: number, moveOn: (now: number) => void): void {
  const ends = lists.flatMap((list) => getNodes(list)).map(({ expiresAt }) => Date.parse(expiresAt ?? ''));
  const next = Math.min(...ends.filter((end) => end > now));
  useEffect(() => {
    if (next === Number.POSITIVE_INFINITY) return;
    const look = () => {
      if (getServiceTime() >= next) moveOn(next);
    };
    look();
    return watchClock([toISOString(next)], look);
  }, [moveOn, next]);
}

/** Reads the list of a group, such as `earlyAccessQuery`. */
export function useOffers<T extends Offers, P>(
  defineList: (choice: { group: ACCESS_GROUP }) => Parameters<typeof useDefinedPages<T, P>>[0],
  group: ACCESS_GROUP = ACCESS_GROUP.Live,
) {
  const [now, moveOn] = useState(getServiceTime);
  const isLive = group === ACCESS_GROUP.Live;
  const list = useDefinedPages(defineList({ group }), {
    select: (data) =>
      isLive ? { ...data, pages: data.pages.map((page) => page && withoutExpired(page, now)) } : data,
  });
  useNextEnd(isLive ? (list.data?.pages ?? []) : [], now, moveOn);
  return list;
}

/** Reads the first open offers of each kind. */
export function useFirstOffers() {
  const [now, moveOn] = useState(getServiceTime);
  const query = useDefinedQuery(initialLoyalty1Query(), {
    select: (data) =>
      data && {
        earlyAccessOffers: data.earlyAccessOffers && withoutExpired(data.earlyAccessOffers, now),
        exclusiveAccessOffers: data.exclusiveAccessOffers && withoutExpired(data.exclusiveAccessOffers, now),
      },
  });
  const lists = [query.data?.earlyAccessOffers, query.data?.exclusiveAccessOffers];
  useNextEnd(lists, now, moveOn);
  const { refetch } = query;
  // There may be others that were not among the first.
  const isSpent = lists.some((list) => list?.edges?.length === 0 && list.pageInfo.hasNextPage);
  useEffect(() => {
    if (isSpent) void refetch({ cancelRefetch: false });
  }, [isSpent, refetch]);
  return query;
}
