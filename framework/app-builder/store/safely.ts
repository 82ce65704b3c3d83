/**
 * Runs a part of a page's work. If it fails, the error is logged, and the rest of the page goes on. Actions and states
 * are not logged, since they may hold texts that a customer typed.
 */
export function safely<T>(part: string, work: () => T, otherwise: T): T {
  try {
    return work();
  } catch (error) {
    console.error(`${part} failed:`, error);
    return otherwise;
  }
}
