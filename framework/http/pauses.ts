/** Times in which something is not asked: a service that has said when to come back, or a renewal that has failed. */

type Pause = { begunAt: number; date: number; ms: number; end: () => void; over: Promise<void> };

const pauses = new Map<unknown, Pause>();

/**
 * The service at an address: the host, and the first part of the path, since one host may serve products, accounts and
 * sign-ins, each with its own limit.
 */
export const toService = (address: string): string =>
  address.match(/^[^?#]*?\/\/[^/?#]*(\/[^/?#]*)?/)?.[0] ?? address;

/** A promise that is kept after this time, or when `end` is called. */
function startTimer(ms: number): Pick<Pause, 'end' | 'over'> {
  let end = () => {};
  const over = new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, ms);
    end = () => {
      clearTimeout(timer);
      resolve();
    };
  });
  return { end, over };
}

/**
 * Begins a pause. Whoever waits for its end does so up to twice as long, until a random moment: otherwise all phones that a
 * service has sent away would be back at once.
 */
export function startPause(thing: unknown, ms: number): void {
  const pause = { begunAt: performance.now(), date: Date.now(), ms, ...startTimer(ms * (1 + Math.random())) };
  pauses.set(thing, pause);
  void pause.over.then(() => {
    if (pauses.get(thing) === pause) pauses.delete(thing);
  });
}

/** The milliseconds until a pause may end; 0 without one. */
export function getPause(thing: unknown): number {
  const pause = pauses.get(thing);
  if (!pause) return 0;
  // The phone's timers stand still while it sleeps, and its clock can be set back: the one that is ahead counts.
  const passed = Math.max(performance.now() - pause.begunAt, Date.now() - pause.date);
  return Math.max(pause.ms - passed, 0);
}

/**
 * Waits for the end of a pause, and of any that follows meanwhile. If it doesn't end within the patience, this gives false,
 * at once where that is known.
 */
export async function awaitPause(thing: unknown, patienceMs: number): Promise<boolean> {
  const end = performance.now() + patienceMs;
  for (let left = getPause(thing); left > 0; left = getPause(thing)) {
    const patience = end - performance.now();
    if (left > patience) return false;
    const timer = startTimer(patience);
    await Promise.race([pauses.get(thing)?.over, timer.over]);
    timer.end();
  }
  return true;
}

/** Ends all pauses, for a shopper who presses "Retry". */
export function endPauses(): void {
  for (const { end } of pauses.values()) end();
  pauses.clear();
}
