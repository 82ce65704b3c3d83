import { useSyncExternalStore } from 'react';
import type { DrawingDetails } from '@/backend/drawings/readDrawing';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { getServiceTime, serviceLead } from '@/core/dates/serviceTime';
import { watchReturns } from '@/core/query/returns';

export type Phase = 'upcoming' | 'started' | 'ended';

type Times = Pick<DrawingDetails, 'endAt' | 'startAt'>;

const isAhead = (time: string | null, now: number) => time !== null && new Date(time).getTime() > now;
const isPast = (time: string | null, now: number) => time !== null && new Date(time).getTime() <= now;

export function getPhase({ endAt, startAt }: Times, now = getServiceTime()): Phase {
  if (isAhead(startAt, now)) return 'upcoming';
  return isPast(endAt, now) ? 'ended' : 'started';
}

/** Calls back whenever a drawing, or an offer, may have begun or ended. */
export function watchClock({ endAt, startAt }: Times, onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    clearTimeout(timer);
    const now = getServiceTime();
    const next = [startAt, endAt].find((time) => isAhead(time, now));
    if (!next) return;
    // A timer can't wait for weeks.
    const ms = Math.min(new Date(next).getTime() - now, ONE_DAY_IN_MS);
    timer = setTimeout(goOn, ms);
  };
  const goOn = () => {
    wait();
    onChange();
  };
  wait();
  // Timers stand still while the phone sleeps, and its clock may turn out to be wrong.
  const ends = [watchReturns(goOn), serviceLead.subscribe(goOn)];
  return () => {
    clearTimeout(timer);
    for (const end of ends) end();
  };
}

/** The current phase of a drawing, which changes while the drawing is on show. */
export const usePhase = (drawing: Times): Phase =>
  useSyncExternalStore(
    (onChange) => watchClock(drawing, onChange),
    () => getPhase(drawing),
  );
