import { isOk, ok, type Result } from '@framework/results/results';

/** Combines many results into one: all of their values, or the first failure. */
export function flatten<T, F>(results: readonly Result<T, F>[]): Result<T[], F> {
  const values: T[] = [];
  for (const result of results) {
    if (!isOk(result)) return result;
    values.push(result.ok);
  }
  return ok(values);
}
