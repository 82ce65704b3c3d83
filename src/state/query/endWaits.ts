import { endPauses } from '@framework/http/pauses';
import { spareServices } from '@/core/query/busyServices';
import { queryClient } from '@/core/query/queryClient';

/** Ends the waits for busy services, and between the attempts of failed queries, for a shopper who asks again. */
export function endWaits(): Promise<void> {
  endPauses();
  spareServices(false);
  return queryClient.cancelQueries({
    fetchStatus: 'fetching',
    predicate: ({ state }) => state.fetchFailureCount > 0,
  });
}
