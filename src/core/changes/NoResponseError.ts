import { i18n, keys } from '@/i18n/i18n';
import { ExplainedError } from './ExplainedError';

/** Thrown when a change has timed out, so that its outcome is unknown. */
export class NoResponseError extends ExplainedError {
  constructor() {
    super(i18n.string(keys.errors.noAnswer));
  }
}
