import { perSession } from '@/core/session/session';

/** The function that reloads the customer's record, set after a failure. */
const getFailed = perSession<{ load?: () => Promise<unknown> }>(() => ({}));

export function setCustomerRetry(load: () => Promise<unknown>): void {
  getFailed().load = load;
}

/** Loads the customer's record if that has failed before; otherwise does nothing. */
export async function retryCustomer(): Promise<void> {
  const failed = getFailed();
  const { load } = failed;
  failed.load = undefined;
  await load?.();
}
