import { i18n, keys } from '@/i18n/i18n';
import { ExplainedError } from './ExplainedError';
import { isNetworkError } from './isOutcomeUnknown';

/** Returns the text for a failure: the service's own if it refused, otherwise a general one. */
export function explainFailure(error: unknown): string {
  if (error instanceof ExplainedError) return error.words;
  return i18n.string(isNetworkError(error) ? keys.errors.noAnswer : keys.errors.unknown);
}
