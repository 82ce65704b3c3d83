import { i18n, keys } from '@/i18n/i18n';
import { isNetworkError } from './isOutcomeUnknown';
import { Refusal } from './Refusal';

/** The text for a failure: the service's own words if it refused, otherwise a general one. */
export function explainFailure(error: unknown): string {
  if (error instanceof Refusal) return error.reason;
  return i18n.string(isNetworkError(error) ? keys.errors.noAnswer : keys.errors.unknown);
}
