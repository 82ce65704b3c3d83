const closers = new WeakSet<(...args: never[]) => unknown>();

/**
 * Marks a function that closes only its own screen, even if another one covers it. It may then run after the shopper
 * has left the screen.
 */
export function allowWhenCovered<F extends (...args: never[]) => unknown>(close: F): F {
  closers.add(close);
  return close;
}

export const closesItsScreen = (run: (...args: never[]) => unknown): boolean => closers.has(run);
