import { useEffect, useSyncExternalStore } from 'react';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getServiceTime, serviceClockOffset } from '@/core/dates/serviceTime';
import { watchClock } from '@/core/dates/watchClock';

export type DrawingPhase = 'upcoming' | 'started' | 'ended';

type Times = Pick<DrawingDetails, 'endAt' | 'startAt'>;

const isFuture = (time: string | null, now: number) => time !== null && new Date(time).getTime() > now;
const isPast = (time: string | null, now: number) => time !== null && new Date(time).getTime() <= now;

export function getDrawingPhase({ endAt, startAt }: Times, now = getServiceTime()): DrawingPhase {
  if (isFuture(startAt, now)) return 'upcoming';
  return isPast(endAt, now) ? 'ended' : 'started';
}

/** Returns the current phase of a drawing, and updates it at the drawing's start and end. */
export const useDrawingPhase = (drawing: Times): DrawingPhase =>
  useSyncExternalStore(
    (onChange) => watchClock([drawing.startAt, drawing.endAt], onChange),
    () => getDrawingPhase(drawing),
  );

/**
 * All phones that show a drawing reach its start or end in the same second. A random delay up to this maximum spreads
 * their requests.
 */
const MAX_REFETCH_DELAY_MS = 30 * ONE_SECOND_IN_MS;

type QueryState = { dataUpdatedAt: number; refetch: () => unknown };

/** Refetches drawings once after one starts or ends, since the back-end may have changed its times in the meantime. */
export function useRefetchAfterPhaseChange(
  { dataUpdatedAt, refetch }: QueryState,
  drawings: readonly Times[],
): void {
  const times = drawings.flatMap(({ endAt, startAt }) => [startAt, endAt]);
  const lastChange = useSyncExternalStore(
    (onChange) => watchClock(times, onChange),
    () => {
      const now = getServiceTime();
      return Math.max(0, ...times.filter((time) => isPast(time, now)).map((time) => Date.parse(time ?? '')));
    },
  );
  useEffect(() => {
    if (lastChange <= dataUpdatedAt + serviceClockOffset.getState()) return;
    const timer = setTimeout(refetch, Math.random() * MAX_REFETCH_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dataUpdatedAt, lastChange, refetch]);
}
