import { fail, ok, type Result } from '@framework/results/results';

/** What the work gives, or the text of the error that it throws. */
export function attempt<T>(work: () => T): Result<T, string> {
  try {
    return ok(work());
  } catch (error) {
    return fail(error instanceof Error ? error.message : String(error));
  }
}
