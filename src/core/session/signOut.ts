/** What a service has refused: the session, which a new sign-in replaces, or the customer's membership. */
export type Refused = 'session' | 'membership';

type SignOut = (refused: Refused) => Promise<void>;

let signOutHandler: SignOut = async () => {};
let pending: Promise<void> | undefined;

/** Sets the function that signs out a customer whom a service refuses. Until then, refusals have no effect. */
export function injectSignOut(handler: SignOut): void {
  signOutHandler = handler;
}

/** Signs the customer out after a service has refused them permanently. Don't call it for a transient failure. */
export const signOutRefusedCustomer = (refused: Refused = 'session'): Promise<void> =>
  signOutHandler(refused);

/** Starts a sign-out, or joins the pending one. */
export function joinSignOut(start: () => Promise<void>): Promise<void> {
  pending ??= start().finally(() => {
    pending = undefined;
  });
  return pending;
}

/** Resolves when no sign-out is pending. Await it before a sign-in, while the last customer's data is being cleared. */
export const waitForPendingSignOut = async (): Promise<void> => pending;
