import { i18n, keys } from '@/i18n/i18n';
import { Refusal } from './Refusal';

/** Nobody knows yet whether a change was made: no service could be asked in the time that a shopper waits. */
export class NoAnswer extends Refusal {
  constructor() {
    super(i18n.string(keys.errors.noAnswer));
  }
}
