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

/** The current phase of a drawing, which changes while the drawing is on show. */
export const usePhase = (drawing: Times): Phase =>
  useSyncExternalStore(
    (onChange) => watchClock([drawing.startAt, drawing.endAt], onChange),
    () => getPhase(drawing),
  );

/** All open pages of a drawing pass its start and its end in the same second, and ask within this time. */
const SPREAD_MS = 30 * ONE_SECOND_IN_MS;

type Reading = { data: Times | null | undefined; dataUpdatedAt: number; refetch: () => unknown };

/** Reads a drawing once more after its start and its end, since either may have been moved while the page was open. */
export function useMovedTimes({ data, dataUpdatedAt, refetch }: Reading): void {
  const { endAt = null, startAt = null } = data ?? {};
  const phase = usePhase({ endAt, startAt });
  const change = { ended: endAt, started: startAt, upcoming: null }[phase];
  useEffect(() => {
    if (!isAhead(change, dataUpdatedAt + serviceLead.getState())) return;
    const timer = setTimeout(refetch, Math.random() * SPREAD_MS);
    return () => clearTimeout(timer);
  }, [change, dataUpdatedAt, refetch]);
}
