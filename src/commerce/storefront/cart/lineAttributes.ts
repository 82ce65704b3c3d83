import { getAppCheckToken } from '@/commerce/attestation';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';

type Attribute = { key: string; value: string };

/**
 * The attributes that mark a line as added by the app. With `attachCheckoutToken` they also prove that it is the real
 * one.
 */
export async function createLineAttributes(attachCheckoutToken: boolean): Promise<Attribute[]> {
  const token = attachCheckoutToken ? await getAppCheckToken() : undefined;
  return [
    { key: 'inApp', value: 'true' },
    ...(token ? [{ key: ENTRY_CHECKOUT_TOKEN_KEY, value: token }] : []),
  ];
}
