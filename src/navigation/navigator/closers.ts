const closers = new WeakSet<(...given: never[]) => unknown>();

/** Marks a function that closes the screen it belongs to and no other, whatever lies over it by then. */
export function asCloser<F extends (...given: never[]) => unknown>(close: F): F {
  closers.add(close);
  return close;
}

export const closesItsScreen = (run: (...given: never[]) => unknown): boolean => closers.has(run);
