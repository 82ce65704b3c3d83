import { i18n, keys } from '@/i18n/i18n';
import { ExplainedError } from './ExplainedError';

/** Thrown when a change's outcome is unknown: the service could not be reached within the time that a shopper waits. */
export class NoResponse extends ExplainedError {
  constructor() {
    super(i18n.string(keys.errors.noAnswer));
  }
}
