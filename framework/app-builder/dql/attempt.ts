import { fail, type Result } from '@framework/results/results';

/** Runs a function that returns a `Result`. An error that it throws becomes a failure with the error's message. */
export function attempt<T>(run: () => Result<T, string>): Result<T, string> {
  try {
    return run();
  } catch (error) {
    return fail(error instanceof Error ? error.message : String(error));
  }
}
