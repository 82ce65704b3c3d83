import { stopQueryRetries } from '@/core/query/resume';
import { stopServiceRetries } from '@/core/query/useReconnection';

/** Ends the waits for busy services, and between the attempts of failed queries, for a shopper who asks again. */
export function stopRetries(): Promise<void> {
  stopServiceRetries();
  return stopQueryRetries();
}
