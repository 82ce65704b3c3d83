/** Whatever moves under a finger goes first: what would hold it up waits until it has come to rest. */

const waiting: (() => void)[] = [];
let restsAt = 0;

/** Says that something moves, for as long as that takes at the most. */
export function noteMotion(duration: number): void {
  restsAt = performance.now() + duration;
}

/** Does something as soon as nothing moves, all in the order in which it came. */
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
