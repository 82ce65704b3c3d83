/** The account fields that the app can set. */
export type AccountData = {
  acceptsMarketing?: boolean;
  email: string;
  firstName?: string;
  lastName?: string;
  phoneHome?: string;
  phoneMobile?: string;
};

export const denormalizeAccountData = (account: AccountData) => ({
  acceptsMarketing: account.acceptsMarketing,
  email: account.email,
  firstName: account.firstName,
  lastName: account.lastName,
  phone: account.phoneHome || account.phoneMobile,
});
