import { ONE_SECOND_IN_MS } from '@/core/constants';

export const delay = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * The age of data that was read at this time, by the clock, since it also ages while the phone sleeps. If the clock was
 * set back meanwhile, nobody knows, and the data counts as too old. For a short wait, take `performance.now()`.
 */
export function getAge(readAt: number): number {
  const age = Date.now() - readAt;
  return age < 0 ? Number.POSITIVE_INFINITY : age;
}

const TURN_MS = 30;

type Wait = { turns: number; end: () => void };

const waits = new Set<Wait>();

/** Whether the one clock for all waits is running, as it is while there are any. */
let isRunning = false;

function runClock(): void {
  if (isRunning || waits.size === 0) return;
  isRunning = true;
  setTimeout(passTurn, TURN_MS);
}

function passTurn(): void {
  isRunning = false;
  for (const wait of waits) {
    wait.turns -= 1;
    if (wait.turns > 0) continue;
    waits.delete(wait);
    wait.end();
  }
  runClock();
}

/**
 * Waits for something that a busy phone may already have, and could not look at. The time passes in short turns, and a
 * second in which the phone was busy counts as one of them. Gives the function that gives up the wait.
 */
export function afterFree(milliseconds: number, end: () => void): () => void {
  const wait = { end, turns: Math.ceil(milliseconds / TURN_MS) };
  waits.add(wait);
  runClock();
  return () => void waits.delete(wait);
}

export class TimeoutError extends Error {
  override readonly name = 'TimeoutError';
}

/** Waits for a promise, but fails once the time is up. The work itself is not cancelled. */
export async function withTimeout<T>(pending: Promise<T>, milliseconds: number, message: string): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new TimeoutError(message)), milliseconds);
  });
  try {
    return await Promise.race([pending, timeout]);
  } finally {
    clearTimeout(timer);
  }
}

/** A throttle, in spite of its name: the function runs at once, and then ignores calls until the wait is over. */
export function debounceDelay<A extends unknown[], R>(
  run: (...args: A) => R,
  wait = ONE_SECOND_IN_MS,
): (...args: A) => R | undefined {
  let lastRun = Number.NEGATIVE_INFINITY;
  return (...args) => {
    const now = performance.now();
    if (now - lastRun < wait) return undefined;
    lastRun = now;
    return run(...args);
  };
}
