import { i18n, keys } from '@/i18n/i18n';
import { ExplainedError } from './ExplainedError';
import { isNetworkError } from './isOutcomeUnknown';

/** Returns the error message to display: the service's own if there is one, otherwise a general one. */
export function explainFailure(error: unknown): string {
  if (error instanceof ExplainedError) return error.userMessage;
  return i18n.string(isNetworkError(error) ? keys.errors.noAnswer : keys.errors.unknown);
}
