import { ONE_DAY_IN_MS } from '@/core/constants';
import { watchResume } from '@/core/query/resume';
import { getServiceTime, serviceLead } from './serviceTime';

/** Calls back whenever one of these times may have come, such as the start or the end of a drawing. */
export function watchClock(times: readonly (string | null)[], onChange: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    clearTimeout(timer);
    const now = getServiceTime();
    const ahead = times.map((time) => Date.parse(time ?? '')).filter((time) => time > now);
    if (!ahead.length) return;
    // Timers can't wait for weeks.
    timer = setTimeout(goOn, Math.min(...ahead.map((time) => time - now), ONE_DAY_IN_MS));
  };
  const goOn = () => {
    wait();
    onChange();
  };
  wait();
  // Timers pause while the phone sleeps, and its clock may turn out to be wrong.
  const ends = [watchResume(goOn), serviceLead.subscribe(goOn)];
  return () => {
    clearTimeout(timer);
    for (const end of ends) end();
  };
}
