import { useEffect, useSyncExternalStore } from 'react';
import type { DrawingDetails } from '@/backend/drawings/readDrawing';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getServiceTime, serviceLead } from '@/core/dates/serviceTime';
import { watchClock } from '@/core/dates/watchClock';

export type Phase = 'upcoming' | 'started' | 'ended';

type Times = Pick<DrawingDetails, 'endAt' | 'startAt'>;

const isAhead = (time: string | null, now: number) => time !== null && new Date(time).getTime() > now;
const isPast = (time: string | null, now: number) => time !== null && new Date(time).getTime() <= now;

export function getPhase({ endAt, startAt }: Times, now = getServiceTime()): Phase {
  if (isAhead(startAt, now)) return 'upcoming';
  return isPast(endAt, now) ? 'ended' : 'started';
}

/** Returns the current phase of a drawing, and updates it at the drawing's start and end. */
export const usePhase = (drawing: Times): Phase =>
  useSyncExternalStore(
    (onChange) => watchClock([drawing.startAt, drawing.endAt], onChange),
    () => getPhase(drawing),
  );

/**
 * All phones that show a drawing reach its start or end in the same second. Their requests are spread over this time.
 */
const SPREAD_MS = 30 * ONE_SECOND_IN_MS;

type Reading = { dataUpdatedAt: number; refetch: () => unknown };

/** Refetches drawings once after a start or an end, since either may have been moved while they were visible. */
export function useMovedTimes({ dataUpdatedAt, refetch }: Reading, drawings: readonly Times[]): void {
  const times = drawings.flatMap(({ endAt, startAt }) => [startAt, endAt]);
  const last = useSyncExternalStore(
    (onChange) => watchClock(times, onChange),
    () => {
      const now = getServiceTime();
      return Math.max(0, ...times.filter((time) => isPast(time, now)).map((time) => Date.parse(time ?? '')));
    },
  );
  useEffect(() => {
    if (last <= dataUpdatedAt + serviceLead.getState()) return;
    const timer = setTimeout(refetch, Math.random() * SPREAD_MS);
    return () => clearTimeout(timer);
  }, [dataUpdatedAt, last, refetch]);
}
