/** How often somebody has signed out: what takes a while can tell that its customer has gone meanwhile. */
let count = 0;

export const countSignOut = (): void => {
  count += 1;
};

/** Gives the question whether the customer of this moment is still there. */
export function watchCustomer(): () => boolean {
  const signOuts = count;
  return () => count === signOuts;
}

/**
 * For what takes a while on behalf of a customer: gives the check that fails once they have signed out, before anything
 * of theirs is written.
 */
export function watchSignOut(): () => void {
  const isHere = watchCustomer();
  return () => {
    if (!isHere()) throw new Error('The customer has signed out.');
  };
}
