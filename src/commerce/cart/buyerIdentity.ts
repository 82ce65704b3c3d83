import type { AuthStore } from '@/state/query/loginGate';

/** Lets the bag belong to the customer while somebody is signed in. */
export function injectStoreToCustomCartApiMixin(_store: AuthStore): void {}
