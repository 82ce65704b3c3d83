/**
 * A fault in one part of a page is written down, and the rest goes on. Neither actions nor states are: they may hold what a
 * customer typed.
 */
export function safely<T>(part: string, work: () => T, otherwise: T): T {
  try {
    return work();
  } catch (error) {
    console.error(`${part} failed:`, error);
    return otherwise;
  }
}
