import { getCustomerSubject } from '@/commerce/customer-account/session';
import { createLoginGate } from '@/state/query/fetchQuery';
import type { Buyer } from './cartSlots';

const gate = createLoginGate();

/** Gives access to the store, by which the bag belongs to the signed-in customer. */
export const injectStoreToCustomCartApiMixin = gate.injectStore;

export const isSignedIn = gate.isOpen;

/** The id of the bag's owner; nothing for a guest. */
export const getBuyerName = async (): Promise<string | undefined> =>
  isSignedIn() ? getCustomerSubject() : undefined;

export const getBuyer = (): Buyer => (isSignedIn() ? 'member' : 'guest');
