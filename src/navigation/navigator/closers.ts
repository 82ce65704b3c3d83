const closers = new WeakSet<(...args: never[]) => unknown>();

/** Marks a function that closes only its own screen. `useAction` then calls it even if another screen is on top. */
export function allowWhenCovered<F extends (...args: never[]) => unknown>(close: F): F {
  closers.add(close);
  return close;
}

export const closesItsScreen = (run: (...args: never[]) => unknown): boolean => closers.has(run);
