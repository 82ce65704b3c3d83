import { isAxiosError } from 'axios';
import { i18n, keys } from '@/i18n/i18n';
import { Refusal } from './Refusal';

/** The text for a failure: the service's own words if it refused, otherwise a general one. */
export function explainFailure(error: unknown): string {
  if (error instanceof Refusal) return error.reason;
  const hasAnswer = !isAxiosError(error) || error.response;
  return i18n.string(hasAnswer ? keys.errors.unknown : keys.errors.noAnswer);
}
