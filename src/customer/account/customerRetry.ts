import { perSession } from '@/core/session/session';

/** Stores the function that loads the signed-in customer's record while that has failed. */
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
