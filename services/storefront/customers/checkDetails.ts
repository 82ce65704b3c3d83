import { type Account, listAccounts } from '@services/accounts/accounts';
import type { Session } from '@services/core/testSessions';
import type { CustomerUpdateInput } from '@shopify/hydrogen-react/storefront-api-types';
import type { CustomerUserError } from './userError';

const MIN_PASSWORD_LENGTH = 5;

const isSameText = (first: string | undefined, second: string) =>
  first?.toLowerCase() === second.toLowerCase();

/** Returns the errors in a customer's new details. Undefined details stay unchanged and are not checked. */
export function checkDetails(
  session: Session,
  { email, phone, password }: CustomerUpdateInput,
  argument: 'input' | 'customer',
  owner?: Account,
): CustomerUserError[] {
  const otherAccounts = listAccounts(session).filter((account) => account !== owner);
  const errors: CustomerUserError[] = [];
  const add = (code: CustomerUserError['code'], name: string, message: string) =>
    errors.push({ code, field: [argument, name], message });

  if (email != null) {
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) add('INVALID', 'email', 'Email is invalid');
    else if (otherAccounts.some((other) => isSameText(other.email, email)))
      add('TAKEN', 'email', 'Email has already been taken');
  }
  if (phone) {
    if (!/^\+[1-9]\d{7,14}$/.test(phone)) add('INVALID', 'phone', 'Phone is invalid');
    else if (otherAccounts.some((other) => other.phone === phone))
      add('TAKEN', 'phone', 'Phone has already been taken');
  }
  if (password != null) {
    if (password.length < MIN_PASSWORD_LENGTH) {
      add('TOO_SHORT', 'password', `Password is too short (minimum is ${MIN_PASSWORD_LENGTH} characters)`);
    } else if (password !== password.trim()) {
      add(
        'PASSWORD_STARTS_OR_ENDS_WITH_WHITESPACE',
        'password',
        'Password cannot start or end with whitespace',
      );
    }
  }
  return errors;
}
