import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { AttributeInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { logSentryError } from '@/core/logging/crashReports';
import { during } from '@/core/session/session';
import type { Shop } from './readBag';
import { countSeen } from './rememberedBag';
import { bring } from './requests';
import { updateAll } from './sendLines';
import { addPieces } from './wishes';

/** Marks a line as added by the app. */
const IN_APP = [{ key: 'inApp', value: 'true' }];

/** Some products ask for the proof, too, that the real app adds them. A line that comes back has an older one. */
const withProof = (attributes: readonly AttributeInput[], proof?: string): AttributeInput[] => [
  ...attributes.filter(({ key }) => key !== ENTRY_CHECKOUT_TOKEN_KEY),
  ...(proof ? [{ key: ENTRY_CHECKOUT_TOKEN_KEY, value: proof }] : []),
];

/** Puts a variant into the shopper's bag, and gives the changed bag. A line that comes back brings its attributes. */
export async function addToBag(
  shop: Shop,
  merchandiseId: string,
  quantity = 1,
  attachCheckoutToken = false,
  attributes: readonly AttributeInput[] = IN_APP,
  pressedAt = performance.now(),
): Promise<CartApiObjectFragment> {
  try {
    const proof = attachCheckoutToken ? await during(getAppCheckToken()) : undefined;
    // Once the shopper has seen the last pieces in the bag, they mean others.
    const name = `${quantity} beside ${countSeen(merchandiseId)}`;
    const addition = { attributes: withProof(attributes, proof), merchandiseId, name, quantity };
    return await addPieces(shop, [addition], pressedAt);
  } catch (error) {
    logSentryError(error, 'add-to-cart');
    throw error;
  }
}

/** Changes the attributes of several lines in one request; does nothing without a bag. */
export const updateLines = (
  shop: Shop,
  updates: CartLineUpdateInput[],
): Promise<CartApiObjectFragment | undefined> =>
  bring(shop, {
    message: 'Unable to update cart items',
    send: (cart) => updateAll(shop, cart?.id ?? '', updates),
  });
