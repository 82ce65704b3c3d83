/** Runs work once scrolling and animations have ended, so that it can't make them stutter. */

const waiting: (() => void)[] = [];
let restsAt = 0;

/** Announces a movement that lasts this many milliseconds at the most. */
export function noteMotion(duration: number): void {
  restsAt = performance.now() + duration;
}

/** Runs work as soon as no movement is under way, in the order of the calls. */
export function whenAtRest(work: () => void): void {
  const isAtRest = performance.now() >= restsAt;
  if (isAtRest && waiting.length === 0) {
    setTimeout(work, 0);
    return;
  }
  waiting.push(work);
  if (waiting.length === 1) setTimeout(letGo, restsAt - performance.now());
}

function letGo(): void {
  const left = restsAt - performance.now();
  if (left > 0) setTimeout(letGo, left);
  else for (const work of waiting.splice(0)) setTimeout(work, 0);
}
