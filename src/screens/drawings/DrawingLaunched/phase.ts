import { useSyncExternalStore } from 'react';
import type { DrawingDetails } from '@/backend/drawings/readDrawing';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { watchReturns } from '@/core/query/returns';

export type Phase = 'upcoming' | 'started' | 'ended';

type Times = Pick<DrawingDetails, 'endAt' | 'startAt'>;

const isAhead = (time: string | null, now: number) => time !== null && new Date(time).getTime() > now;
const isPast = (time: string | null, now: number) => time !== null && new Date(time).getTime() <= now;

export function getPhase({ endAt, startAt }: Times, now = Date.now()): Phase {
  if (isAhead(startAt, now)) return 'upcoming';
  return isPast(endAt, now) ? 'ended' : 'started';
}

/** Calls back whenever a drawing may have begun or ended. */
function watchClock({ endAt, startAt }: Times, onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    const now = Date.now();
    const next = [startAt, endAt].find((time) => isAhead(time, now));
    if (!next) return;
    // A timer can't wait for weeks.
    const ms = Math.min(new Date(next).getTime() - now, ONE_DAY_IN_MS);
    timer = setTimeout(() => {
      wait();
      onChange();
    }, ms);
  };
  wait();
  // Timers stand still while the phone sleeps.
  const endWatch = watchReturns(onChange);
  return () => {
    clearTimeout(timer);
    endWatch();
  };
}

/** The current phase of a drawing, which changes while the drawing is on show. */
export const usePhase = (drawing: Times): Phase =>
  useSyncExternalStore(
    (onChange) => watchClock(drawing, onChange),
    () => getPhase(drawing),
  );
