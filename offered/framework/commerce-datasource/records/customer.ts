import type { CustomerFragment } from '../operations/responses.generated';
import { AuthType, type LegacyCustomer } from './LegacyCustomer';

const toDate = (text: string | null | undefined) => (text ? new Date(text) : undefined);

export const customer = (node: CustomerFragment): LegacyCustomer => ({
  authType: AuthType.Registered,
  creationDate: toDate(node.createdAt),
  lastModified: toDate(node.updatedAt),
  email: node.email ?? '',
  login: node.email ?? '',
  firstName: node.firstName ?? '',
  lastName: node.lastName ?? '',
  customerId: node.id,
  phoneHome: node.phone ?? undefined,
});
