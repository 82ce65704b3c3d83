type SignOut = () => Promise<void>;

let leave: SignOut = async () => {};
let underWay: Promise<void> | undefined;

/** How a customer is signed out whom a service refuses; until the launch says so, nobody is. */
export function injectSignOut(given: SignOut): void {
  leave = given;
}

/** For a service that refuses the customer for good. One that only fails for a moment is no reason. */
export const signOutRefused = (): Promise<void> => leave();

/** Whoever asks for another sign-out joins the one that is under way. */
export function joinSignOut(start: SignOut): Promise<void> {
  underWay ??= start().finally(() => {
    underWay = undefined;
  });
  return underWay;
}

/** To be awaited before somebody signs in: what the last customer leaves is still being cleared away. */
export const whenSignedOut = async (): Promise<void> => underWay;
