import { stopQueryRetries } from '@/core/query/resume';
import { stopServiceRetries } from '@/core/query/useQueryRetries';

/** Stops the app's own retries of failed queries and busy services, for a shopper who retries by hand. */
export function stopRetries(): Promise<void> {
  stopServiceRetries();
  return stopQueryRetries();
}
