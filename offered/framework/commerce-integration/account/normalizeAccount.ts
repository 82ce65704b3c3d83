import type { CommerceAccount } from '@offered/framework/commerce-integration/account/CommerceAccount';
import type { CustomerFragment } from '../operations/responses.generated';

const toDate = (text: string | null | undefined) => (text ? new Date(text) : undefined);

export const normalizeAccount = (customer: CustomerFragment): CommerceAccount => ({
  acceptsMarketing: customer.acceptsMarketing,
  authType: 'registered',
  createdAt: toDate(customer.createdAt),
  email: customer.email ?? '',
  firstName: customer.firstName ?? '',
  id: customer.id,
  lastName: customer.lastName ?? '',
  phoneHome: customer.phone ?? '',
  updatedAt: toDate(customer.updatedAt),
  username: customer.email ?? '',
});
