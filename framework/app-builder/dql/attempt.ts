import { fail, type Result } from '@framework/results/results';

/** Runs a function that returns a `Result`. An error that it throws becomes a failure with the error's message. */
export function attempt<T>(work: () => Result<T, string>): Result<T, string> {
  try {
    return work();
  } catch (error) {
    return fail(error instanceof Error ? error.message : String(error));
  }
}
