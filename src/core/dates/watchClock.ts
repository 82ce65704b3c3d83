import { ONE_DAY_IN_MS } from '@/core/constants';
import { watchResume } from '@/core/query/resume';
import { getServiceTime, serviceClockOffset } from './serviceTime';

/** Calls `onChange` when one of these times may have come, such as the start or the end of a drawing. */
export function watchClock(times: readonly (string | null)[], onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const schedule = () => {
    clearTimeout(timer);
    const now = getServiceTime();
    const upcoming = times.map((time) => Date.parse(time ?? '')).filter((time) => time > now);
    if (!upcoming.length) return;
    // `setTimeout` can't wait for weeks.
    timer = setTimeout(handleChange, Math.min(...upcoming.map((time) => time - now), ONE_DAY_IN_MS));
  };
  const handleChange = () => {
    schedule();
    onChange();
  };
  schedule();
  // Timers pause while the phone sleeps, and its clock may turn out to be wrong.
  const unsubscribers = [watchResume(handleChange), serviceClockOffset.subscribe(handleChange)];
  return () => {
    clearTimeout(timer);
    for (const unsubscribe of unsubscribers) unsubscribe();
  };
}
