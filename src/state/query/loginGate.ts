import { useSelector } from 'react-redux';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

/* Disables queries for customers until somebody is signed in. */

/** The shoppers who may read a query. */
export type Access = 'customer' | 'everybody';

export const hasFirstName = (customer?: { firstName?: string | null } | null): boolean =>
  Boolean(customer?.firstName?.trim());

/**
 * Returns whether a customer is signed in and has a first name. Screens wait for the name, since it comes with the
 * customer's record: until that has loaded, the device may still have the loyalty back-end's tokens of a previous one.
 */
export function useIsLoggedIn(): boolean {
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  return hasFirstName(useSelector(accountSelector)) && isAuthenticated;
}

/** Returns whether the current shopper may read a query outside of screens. */
export const hasAccess = (access: Access): boolean =>
  access === 'everybody' || isAuthenticatedSelector(store.getState());
