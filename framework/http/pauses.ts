/** Times in which something is not asked: a service that has said when to come back, or a renewal that has failed. */

type Tie = <T>(wait: Promise<T>) => Promise<T>;

let tie: Tie = (waiting) => waiting;

/** Sets what ends a wait early with a failure, for instance because the customer has left for whom it was begun. */
export function tieWaits(given: Tie): void {
  tie = given;
}

type Pause = { endsAt: number; end: () => void; over: Promise<void> };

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
 * Begins a pause. It lasts up to twice as long, until a random moment: otherwise all phones that a service has sent away
 * would be back at once.
 */
export function startPause(thing: unknown, ms: number): void {
  const pause = { endsAt: performance.now() + ms, ...startTimer(ms * (1 + Math.random())) };
  pauses.set(thing, pause);
  void pause.over.then(() => {
    if (pauses.get(thing) === pause) pauses.delete(thing);
  });
}

/** The milliseconds until a pause may end; 0 without one. */
export const getPause = (thing: unknown): number =>
  Math.max((pauses.get(thing)?.endsAt ?? 0) - performance.now(), 0);

/** Waits for the end of a pause. If it doesn't end within the patience, this gives false at once. */
export async function awaitPause(thing: unknown, patienceMs: number): Promise<boolean> {
  const pause = pauses.get(thing);
  if (!pause) return true;
  if (getPause(thing) > patienceMs) return false;
  const patience = startTimer(patienceMs);
  try {
    await tie(Promise.race([pause.over, patience.over]));
  } finally {
    patience.end();
  }
  return true;
}

/** Ends all pauses, for a shopper who presses "Retry". */
export function endPauses(): void {
  for (const { end } of pauses.values()) end();
  pauses.clear();
}
