import { numberGuard } from '@/core/guards/guards';

/** Returns the completed fraction, from 0 to 1; 0 for invalid counts. */
export function getProgressRatio(current: unknown, required: unknown): number {
  if (!numberGuard(current) || !numberGuard(required)) return 0;
  const ratio = current / required;
  return ratio >= 0 && ratio <= 1 ? ratio : 0;
}
