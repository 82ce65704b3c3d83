import { createLoginGate } from '@/state/query/loginGate';
import type { Buyer } from './cartSlots';

const gate = createLoginGate();

/** Lets the bag belong to the customer while somebody is signed in. */
export const injectStoreToCustomCartApiMixin = gate.injectStore;

export const isSignedIn = gate.isOpen;

export const getBuyer = (): Buyer => (isSignedIn() ? 'member' : 'guest');
