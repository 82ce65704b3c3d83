import { perSession } from '@/core/session/session';

/** The function that reloads the customer's record, set after a failure. */
const getRetry = perSession<{ load?: () => Promise<unknown> }>(() => ({}));

export function setCustomerRetry(load: () => Promise<unknown>): void {
  getRetry().load = load;
}

/** Loads the customer's record if that has failed before; otherwise does nothing. */
export async function retryCustomer(): Promise<void> {
  const retry = getRetry();
  const { load } = retry;
  retry.load = undefined;
  await load?.();
}
