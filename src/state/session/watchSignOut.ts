import { getSignOutCount } from './signOuts';

/**
 * For what takes a while on behalf of a customer: gives the check that fails once they have signed out, before anything
 * of theirs is written.
 */
export function watchSignOut(): () => void {
  const signOuts = getSignOutCount();
  return () => {
    if (getSignOutCount() !== signOuts) throw new Error('The customer has signed out.');
  };
}
