/**
 * Runs a function and returns a fallback if it throws, so that the rest of the page keeps working. Only the error is
 * logged, since actions and states may contain text that a customer typed.
 */
export function safely<T>(name: string, run: () => T, fallback: T): T {
  try {
    return run();
  } catch (error) {
    console.error(`${name} failed:`, error);
    return fallback;
  }
}
