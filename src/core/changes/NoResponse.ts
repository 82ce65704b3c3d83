import { i18n, keys } from '@/i18n/i18n';
import { ExplainedError } from './ExplainedError';

/**
 * The failure of a change whose outcome is unknown: the service could not be asked within the time that a shopper
 * waits.
 */
export class NoResponse extends ExplainedError {
  constructor() {
    super(i18n.string(keys.errors.noAnswer));
  }
}
