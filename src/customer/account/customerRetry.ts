import { perSession } from '@/core/session/session';

/** The function that loads a signed-in customer whose record could not be read yet. */
const getMissing = perSession<{ bringIn?: () => Promise<unknown> }>(() => ({}));

export function setCustomerRetry(bringIn: () => Promise<unknown>): void {
  getMissing().bringIn = bringIn;
}

/** Tries to load such a customer again; does nothing if there is none. */
export async function retryCustomer(): Promise<void> {
  const missing = getMissing();
  const { bringIn } = missing;
  missing.bringIn = undefined;
  await bringIn?.();
}
