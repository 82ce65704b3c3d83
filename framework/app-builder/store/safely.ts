/**
 * Runs a function and returns a fallback if it throws, so that the rest of the page keeps working. Only the error is
 * logged, since actions and states may contain texts that a customer typed.
 */
export function safely<T>(part: string, work: () => T, otherwise: T): T {
  try {
    return work();
  } catch (error) {
    console.error(`${part} failed:`, error);
    return otherwise;
  }
}
