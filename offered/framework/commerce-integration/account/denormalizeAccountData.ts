import type { AccountData } from '@offered/framework/commerce-integration/account/CommerceAccount';

export const denormalizeAccountData = (account: AccountData) => ({
  acceptsMarketing: account.acceptsMarketing,
  email: account.email,
  firstName: account.firstName,
  lastName: account.lastName,
  phone: account.phoneHome || account.phoneMobile,
});
