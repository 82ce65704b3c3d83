type Operation = (...input: never[]) => unknown;

/**
 * Creates a commerce source whose code loads with the first call, so that pages without products don't wait for it. If
 * it fails to load, the call fails, and the next one retries.
 */
export const lazySource = <N extends string, S extends Readonly<Record<N, Operation>>>(
  load: () => Promise<S>,
  ...operations: readonly N[]
) =>
  Object.fromEntries(
    operations.map((name) => [name, async (...input: never[]) => (await load())[name](...input)]),
  ) as Pick<S, N>;
