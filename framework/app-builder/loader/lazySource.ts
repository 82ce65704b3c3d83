type Operation = (...input: never[]) => unknown;

/**
 * Replaces a source of commerce whose code loads with the first call, so that a page that sells nothing doesn't wait
 * for it. If the code can't be loaded, that call fails, and the next one tries again.
 */
export const lazySource = <N extends string, S extends Readonly<Record<N, Operation>>>(
  load: () => Promise<S>,
  ...operations: readonly N[]
) =>
  Object.fromEntries(
    operations.map((name) => [name, async (...input: never[]) => (await load())[name](...input)]),
  ) as Pick<S, N>;
