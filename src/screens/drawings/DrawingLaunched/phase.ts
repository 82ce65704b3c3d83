import { useEffect, useState } from 'react';
import type { DrawingDetails } from '@/backend/drawings/readDrawing';
import { ONE_DAY_IN_MS } from '@/core/constants';

export type Phase = 'upcoming' | 'started' | 'ended';

type Times = Pick<DrawingDetails, 'endAt' | 'startAt'>;

const isAhead = (time: string | null, now: number) => time !== null && new Date(time).getTime() > now;
const isPast = (time: string | null, now: number) => time !== null && new Date(time).getTime() <= now;

export function getPhase({ endAt, startAt }: Times, now = Date.now()): Phase {
  if (isAhead(startAt, now)) return 'upcoming';
  return isPast(endAt, now) ? 'ended' : 'started';
}

/** The phase that a drawing is in, also when it begins or ends while somebody looks at it. */
export function usePhase(drawing: Times): Phase {
  const [now, setNow] = useState(Date.now);
  const phase = getPhase(drawing, now);
  const next = phase === 'upcoming' ? drawing.startAt : drawing.endAt;
  useEffect(() => {
    if (!next || !isAhead(next, now)) return;
    // Timers can't wait for weeks.
    const wait = Math.min(new Date(next).getTime() - Date.now(), ONE_DAY_IN_MS);
    const timer = setTimeout(() => setNow(Date.now()), wait);
    return () => clearTimeout(timer);
  }, [next, now]);
  return phase;
}
