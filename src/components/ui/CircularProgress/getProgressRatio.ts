import { numberGuard } from '@/core/guards/flat';

/** The done part of the whole; 0 for counts that make no sense. */
export function getProgressRatio(current: unknown, required: unknown): number {
  if (!numberGuard(current) || !numberGuard(required)) return 0;
  const ratio = current / required;
  return ratio >= 0 && ratio <= 1 ? ratio : 0;
}
