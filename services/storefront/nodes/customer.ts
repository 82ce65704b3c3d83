import type { Customer } from '@services/seed/customers';
import { type PageArguments, paginate } from '../connection';
import { daysAgo, type Scope } from '../scope';
import { metafieldsOf } from './metafield';

export function customerNode(scope: Scope, { id, email, firstName, lastName, tags }: Customer) {
  const none = (page: PageArguments) => paginate([], String, () => ({}), page);
  return {
    __typename: 'Customer',
    id,
    email,
    firstName,
    lastName,
    displayName: `${firstName} ${lastName}`.trim() || email,
    phone: null,
    tags,
    acceptsMarketing: false,
    createdAt: daysAgo(500),
    updatedAt: daysAgo(1),
    numberOfOrders: '0',
    defaultAddress: null,
    addresses: none,
    orders: none,
    ...metafieldsOf(scope, id, () => ({})),
  };
}
