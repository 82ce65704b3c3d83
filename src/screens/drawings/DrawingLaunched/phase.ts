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

/** Calls whenever a drawing may have begun or ended. */
function watchClock({ endAt, startAt }: Times, onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    const now = Date.now();
    const next = [startAt, endAt].find((time) => isAhead(time, now));
    if (!next) return;
    // No timer can wait for weeks.
    const ms = Math.min(new Date(next).getTime() - now, ONE_DAY_IN_MS);
    timer = setTimeout(() => {
      wait();
      onChange();
    }, ms);
  };
  wait();
  // Timers rest while the phone does.
  const endWatch = watchReturns(onChange);
  return () => {
    clearTimeout(timer);
    endWatch();
  };
}

/** The phase that a drawing is in, also when it begins or ends while somebody looks at it. */
export const usePhase = (drawing: Times): Phase =>
  useSyncExternalStore(
    (onChange) => watchClock(drawing, onChange),
    () => getPhase(drawing),
  );
