import { perSession } from '@/core/session/session';

/** Holds what loads the signed-in customer's record, as long as that has failed. */
const getFailed = perSession<{ load?: () => Promise<unknown> }>(() => ({}));

export function setCustomerRetry(load: () => Promise<unknown>): void {
  getFailed().load = load;
}

/** Loads the customer's record if that has failed before; otherwise it does nothing. */
export async function retryCustomer(): Promise<void> {
  const failed = getFailed();
  const { load } = failed;
  failed.load = undefined;
  await load?.();
}
