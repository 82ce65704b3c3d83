import type { CartDataSource } from '@framework/commerce-datasource/cart/CartApiMixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { notifyTabs } from '@platform/device/tabs';
import { SALE_TIMEOUT_MS } from '@/commerce/customer-account/constants';
import { getCustomerSubject } from '@/commerce/customer-account/session';
import { hashText } from '@/commerce/hashText';
import { logInfo } from '@/core/logging/console';
import { duringSession, SessionOver } from '@/core/session/session';
import { withTimeout } from '@/core/utilities/timing';
import { forgetBag, noteSeen } from './bagCache';
import { type Buyer, getBuyer, isSignedIn, readSlot, writeSlot } from './storedBags';

/** Which bag belongs to whoever uses the app. A stored one is valid only for its customer, by a hash of their id. */

const getSlot = (customer?: string): Buyer => (customer ? 'member' : 'guest');
const digest = (customer?: string): string | undefined => (customer ? hashText(customer) : undefined);

export async function readCartId(customer?: string): Promise<string | undefined> {
  const stored = await readSlot(getSlot(customer));
  // A bag without a customer is from an earlier version, and belongs to the current shopper.
  const isTheirs = !stored?.customer || stored.customer === digest(customer);
  return isTheirs ? stored?.cartId : undefined;
}

export const writeCartId = (cartId: string, customer?: string): Promise<void> =>
  writeSlot(getSlot(customer), { cartId, customer: digest(customer) });

/** The id of the current customer; nothing for a guest. */
const getCustomer = async (): Promise<string | undefined> =>
  isSignedIn() ? getCustomerSubject() : undefined;

export const getBagId = async (): Promise<string | undefined> => readCartId(await getCustomer());

/** Makes a bag the shopper's own; without an id, they have none any more. */
export async function setBagId(cartId?: string): Promise<void> {
  if (!cartId) {
    forgetBag();
    noteSeen();
  }
  await (cartId ? writeCartId(cartId, await getCustomer()) : writeSlot(getBuyer()));
  notifyTabs('bag');
}

type Account = Pick<CartDataSource, 'getCustomerToken'>;

/** The token by which the shop knows the buyer; nothing for a guest. */
export const getBuyerToken = async (shop: Account): Promise<string | undefined> =>
  isSignedIn() ? shop.getCustomerToken() : undefined;

/** The same for a bag: an identity service that fails stops no sale, and the shop then takes the member for a guest. */
export async function findBuyerToken(shop: Account): Promise<string | undefined> {
  try {
    const token = duringSession(getBuyerToken(shop));
    return await withTimeout(token, SALE_TIMEOUT_MS, 'The identity service does not answer.');
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logInfo(error);
    return undefined;
  }
}

/** Whether a bag belongs to a customer at the shop, though nobody is signed in. */
export const isOthers = ({ buyerIdentity }: CartApiObjectFragment): boolean =>
  Boolean(buyerIdentity.customer) && !isSignedIn();

/** Whether the shop has forgotten the customer of a bag, as it does when their token ends. */
export const lacksBuyer = ({ buyerIdentity }: CartApiObjectFragment): boolean =>
  !buyerIdentity.customer && isSignedIn();
