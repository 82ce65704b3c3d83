import { getCustomerSubject } from '@/commerce/customer-account/session';
import { createLoginGate } from '@/state/query/loginGate';
import type { Buyer } from './cartSlots';

const gate = createLoginGate();

/** Lets the bag belong to the customer while somebody is signed in. */
export const injectStoreToCustomCartApiMixin = gate.injectStore;

export const isSignedIn = gate.isOpen;

/** Whose bag it is; a guest has no name. */
export const getBuyerName = async (): Promise<string | undefined> =>
  isSignedIn() ? getCustomerSubject() : undefined;

export const getBuyer = (): Buyer => (isSignedIn() ? 'member' : 'guest');
