import { fail, type Result } from '@framework/results/results';

/** What the work comes to. An error that it throws is a failure, with the error's text. */
export function attempt<T>(work: () => Result<T, string>): Result<T, string> {
  try {
    return work();
  } catch (error) {
    return fail(error instanceof Error ? error.message : String(error));
  }
}
