/** Returns the completed fraction, from 0 to 1; 0 for invalid counts. */
export function getProgressRatio(current: unknown, required: unknown): number {
  if (typeof current !== 'number' || typeof required !== 'number') return 0;
  const ratio = current / required;
  return ratio >= 0 && ratio <= 1 ? ratio : 0;
}
