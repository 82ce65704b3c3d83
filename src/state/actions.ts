import type { FlagAction } from '@/core/store/flags';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

/** "unknown" lasts only until the launch has checked for a stored session. */
export type AuthStatus = 'unknown' | 'authenticated' | 'unauthenticated';

/** Everything that changes the global store. */
export type Action =
  | FlagAction
  | { type: 'auth/statusChanged'; status: AuthStatus }
  /** Also resets everything else about the customer, except their bag. */
  | { type: 'auth/signedOut' }
  /** The shop has returned the customer's record, or some of its fields. */
  | { type: 'account/loaded'; customer: CustomerAccount }
  /** The record of the last start, which is shown until the shop returns the current one. */
  | { type: 'account/restored'; customer: CustomerAccount }
  | { type: 'account/changed'; changes: Partial<CustomerAccount> }
  /** The customer's record could not be loaded or changed. */
  | { type: 'account/failed'; error: unknown }
  | { type: 'account/cleared' }
  | { type: 'loyalty/smsConsentSubmitted'; isSubscribed: boolean | undefined }
  | { type: 'cart/loadStarted' }
  | { type: 'cart/loaded'; cart: CorlaCart }
  | { type: 'cart/loadFailed'; error: unknown }
  | { type: 'cart/changeStarted' }
  | { type: 'cart/changeEnded' }
  /** Any response with the bag has arrived. The request that it belongs to may not have ended. */
  | { type: 'cart/received'; cart: CorlaCart }
  | { type: 'cart/cleared' }
  | { type: 'cart/noticeAdded'; notice: CartNotice }
  | { type: 'cart/noticesDismissed'; remaining: readonly CartNotice[] };
