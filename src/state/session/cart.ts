import type { CorlaCart } from '@/commerce/records/CorlaCart';
import type { Dispatch } from '@/core/store/actionTypes';

/** Brings the shopper's bag into the store. Nothing can be put into one yet, so there is none. */
export async function fetchCart(_dispatch: Dispatch): Promise<CorlaCart | undefined> {
  return undefined;
}
