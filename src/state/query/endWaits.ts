import { endAttempts } from '@/core/query/returns';
import { endRetries } from '@/core/query/useReconnection';

/** Ends the waits for busy services, and between the attempts of failed queries, for a shopper who asks again. */
export function endWaits(): Promise<void> {
  endRetries();
  return endAttempts();
}
