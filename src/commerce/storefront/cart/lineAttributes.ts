import { getAppCheckToken } from '@/commerce/attestation';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';

type Attribute = { key: string; value: string };

/** Marks a line as put in by the app, and on demand by the real app on a real device. */
export async function createLineAttributes(attachCheckoutToken: boolean): Promise<Attribute[]> {
  const token = attachCheckoutToken ? await getAppCheckToken() : undefined;
  return [
    { key: 'inApp', value: 'true' },
    ...(token ? [{ key: ENTRY_CHECKOUT_TOKEN_KEY, value: token }] : []),
  ];
}
